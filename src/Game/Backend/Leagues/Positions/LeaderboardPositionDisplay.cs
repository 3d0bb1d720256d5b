using static Vantaro.Records.PlayerPositions;

namespace Vantaro;

/// <summary>One player's place in the world league, and how far a match has lifted him. Dots stand there until it is known.</summary>
public sealed class LeaderboardPositionDisplay : Row
{
    private const float DotSeconds = 0.5f;

    private readonly Game game;
    private readonly Label myLabel;
    private readonly Label myLoader;
    private readonly Pill leadPosChange;
    private string pid = "";
    private float waited;

    public LeaderboardPositionDisplay(Game game, float textSize = 22, Align align = Align.Center) : base(6, align)
    {
        this.game = game;
        myLabel = new Label("", TextStyles.Display(textSize)) { ObeysMarks = false }.Hidden();
        myLoader = new Label(".", TextStyles.Display(textSize), Align.Start).Sized(textSize, 0);
        leadPosChange = new Pill("arrow-up", "", textSize + 6) { Style = Boxes.Yours with { LineWidth = 0 } }.Hidden();
        this.With(new Sprite("podium") { Color = Palette.Gold }.Sized(textSize), myLabel, myLoader, leadPosChange);
    }

    /// <summary>The last place received; none while it loads.</summary>
    public PlayerPosition? MyPosition { get; set; }

    /// <summary>Back to the dots, and deaf to an answer that is on its way. Its screen calls this when it closes.</summary>
    public void Forget()
    {
        pid = "";
        MyPosition = null;
        myLabel.Text = "";
        myLabel.IsVisible = false;
        myLoader.IsVisible = true;
        leadPosChange.IsVisible = false;
        waited = 0;
    }

    public void FetchPlayerInfo(string? playerId, OldPositionInfo? oldPosInfo = null)
    {
        game.Debug.Log("FETCHPLAYERINFO");
        Forget();
        if (string.IsNullOrEmpty(playerId))
            return;
        pid = playerId;
        game.LeaderboardPositions.GetPlayerPostion(playerId, position =>
        {
            if (pid == playerId)
                Show(position, oldPosInfo);
        });
    }

    protected override void Update(float seconds)
    {
        waited += game.Clock.Delta;
        myLoader.Text = ((int)(waited / DotSeconds) % 3) switch { 0 => ".", 1 => "..", _ => "..." };
    }

    private void Show(PlayerPosition? position, OldPositionInfo? oldPosInfo)
    {
        game.Debug.Log("FETCHPLAYERINFO - FINISHED");
        MyPosition = position;
        myLoader.IsVisible = false;
        myLabel.IsVisible = true;
        if (position?.LeadPositions is not [var now, ..])
        {
            myLabel.Text = "Not Ranked ";
            return;
        }

        var place = now.LeaderboardIndex + 1L;
        myLabel.Text = now.Prize is { Name.Length: > 0 } prize ? prize.Name : $"{place} place";
        if (oldPosInfo is not { HasOldPosition: true })
            return;

        // Somebody who is new to the league comes from its last place.
        var oldPlace = oldPosInfo.OldPosition?.LeadPositions is [var before, ..] ? before.LeaderboardIndex + 1L : now.TotalInLead;
        leadPosChange.Label.Text = $"{oldPlace - place}";
        leadPosChange.IsVisible = oldPlace > place;
        leadPosChange.Pop();
    }

    public sealed record OldPositionInfo(bool HasOldPosition, PlayerPosition? OldPosition);
}
