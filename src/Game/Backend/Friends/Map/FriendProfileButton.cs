/*
 * Shows a friend's face and name plate, and moves by writing Offset in two ways: Update walks it
 * along the way points, and DoExpandView runs a tween to a target and back. The constructor sets
 * neither name nor picture, so Init has to follow it. Init also stops a running tween, because
 * tween and walk would otherwise both write Offset; for the same reason a caller should not expand
 * a marker that is walking.
 */
namespace Vantaro;

/// <summary>A friend's marker on the career map: picture and first name. Its offset is the middle of the picture.</summary>
public sealed class FriendProfileButton : Pressable
{
    private const float Side = 38;
    private const float ApproachError = 0.5f;
    private const float LerpSpeed = 1.5f;
    private const float ExpansionSeconds = 0.5f;
    private const float ExpansionWaitTime = 5;

    private readonly FriendFace face;
    private readonly Pill plate = new("", "", 30) { Style = Boxes.White.Rounded(15), Padding = new Edges(Side + 4, 0, 12, 0) };

    /// <summary>The way points still to visit, the destination first.</summary>
    private readonly List<Vector2> desiredPositions = [];

    public FriendProfileButton(Game game, FriendProfileWrapper profile, Action<FriendProfileButton> onClick)
    {
        FriendProfile = profile;
        OnPress = () => onClick(this);
        IsFocusable = false;
        face = new FriendFace(game, Side, Side / 2);
        plate.Label.Style = TextStyles.Dark(20);
        this.At(-Side / 2, -Side / 2, 110, Side).With(new Row(0, Align.Start) { plate }.At(4, 0, 200, Side), face.At(0, 0, Side, Side));
    }

    public FriendProfileWrapper FriendProfile { get; private set; }

    public bool IsWalking => desiredPositions.Count > 0;

    /// <summary>On its way out, waiting there, or on its way back.</summary>
    public bool IsExpanding => IsTweening;

    /// <param name="wayPoints">The destination first. What is left of an earlier way is walked before them.</param>
    public void Init(FriendProfileWrapper profile, IEnumerable<Vector2> wayPoints)
    {
        FriendProfile = profile;
        StopTweens();
        desiredPositions.InsertRange(0, wayPoints);
        plate.Label.Text = QVFormat.FirstName(profile.PlayerName);
        face.Show(profile.PlayerName, profile.PictureUrl, CacheStategy.CacheToFile);
    }

    public void DoExpandView(Vector2 target)
    {
        var home = Offset;
        const float Seconds = 2 * ExpansionSeconds + ExpansionWaitTime;
        Animate(nameof(Offset), Seconds, share =>
        {
            // The whole tween lasts 6 seconds. A share of 0.05 is 0.3 seconds from the start, so
            // 0.3 / 0.5 = 0.6 of the way out; 0.95 gives the same place on the way back. In
            // between, the quotient is capped at 1 and the marker waits at the target.
            var fromNearerEnd = Math.Min(share, 1 - share) * Seconds;
            Offset = Vector2.Lerp(home, target, Math.Min(fromNearerEnd / ExpansionSeconds, 1));
        });
    }

    public float GetDistanceToLastDesiredPosition()
    {
        var distance = 0f;
        var from = Offset;
        for (var index = desiredPositions.Count - 1; index >= 0; index--)
        {
            distance += Vector2.Distance(from, desiredPositions[index]);
            from = desiredPositions[index];
        }
        return distance;
    }

    protected override void Update(float seconds)
    {
        base.Update(seconds);
        if (!IsWalking)
            return;
        var distance = GetDistanceToLastDesiredPosition();
        // The step shrinks with the way that is left: 100 units and a frame of 0.02 seconds give
        // 100 * 0.03 = 3. That alone would never quite arrive, so below 0.5 units an endless step
        // clears all way points.
        Walk(distance < ApproachError ? float.PositiveInfinity : distance * Math.Min(1, LerpSpeed * seconds));
    }

    private void Walk(float step)
    {
        while (desiredPositions is [.., var next])
        {
            var length = Vector2.Distance(Offset, next);
            // A way point at the current place has length 0 and fails this test, so it is removed
            // and never divided by.
            if (step < length)
            {
                Offset = Vector2.Lerp(Offset, next, step / length);
                return;
            }
            Offset = next;
            step -= length;
            desiredPositions.RemoveAt(desiredPositions.Count - 1);
        }
    }
}
