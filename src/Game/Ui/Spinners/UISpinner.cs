namespace Vantaro;

/// <summary>A reel that runs through the flags while a rival is looked for, and stops on the rival's flag or picture.</summary>
public sealed class UISpinner : Widget
{
    private readonly Game game;
    private readonly ImageSet current = new();
    private readonly ImageSet next = new();
    private int avatarIndex;
    private int? finalAvatar;
    private bool isFinalSpin;
    private float time;
    private Texture? endTexture;

    public UISpinner(Game game)
    {
        (this.game, Clips) = (game, true);
        this.With(current, next);
        ChangeAvatar(0, 1);
    }

    /// <summary>The seconds of one step.</summary>
    public float ChangeDuration { get; init; } = 0.12f;

    /// <summary>The seconds of the last step.</summary>
    public float StoppingDuration { get; init; } = 0.5f;

    public bool IsSpinning { get; private set; }

    /// <summary>What stands in the window.</summary>
    public ImageSet Shown => current;

    /// <summary>The rival's picture while it is on its way.</summary>
    public TextureRequest? TextureRequest { get; private set; }

    private float StepLength => isFinalSpin ? StoppingDuration : ChangeDuration;

    public void StartSpinning()
    {
        IsSpinning = true;
        isFinalSpin = false;
        avatarIndex = 0;
        time = 0;
        finalAvatar = null;
        game.RequestLimitter.StopRequest(TextureRequest);
        TextureRequest = null;
        endTexture = null;
        ChangeAvatar(0, 1);
        SetMotionBlur(1);
    }

    /// <summary>The step that is running ends, and one slow step follows.</summary>
    /// <param name="finalTexture">The address of a picture, which takes the flag's place whenever it arrives.</param>
    public void StopSpinWithSprite(int flag, string? finalTexture = null)
    {
        finalAvatar = flag;
        if (!game.PlayerSettings.UseProfilePictureInMultiplayer || string.IsNullOrEmpty(finalTexture))
            return;
        TextureRequest = new(game, finalTexture) { Cache = CacheStategy.GetFromCache };
        game.RequestLimitter.Add(TextureRequest);
    }

    public void ChangeAvatar(int first, int second)
    {
        current.SetSpriteName(FlagSprite(first));
        next.SetSpriteName(FlagSprite(second));
    }

    protected override void Update(float seconds)
    {
        if (TextureRequest is { Status: not RequestStatus.NotSent } request)
            (endTexture, TextureRequest) = (request.Response, null);
        if (IsSpinning)
            Spin(game.Clock.Delta);
        if (isFinalSpin)
            next.SetTexture(endTexture);
        if (!IsSpinning)
            current.SetTexture(endTexture);
    }

    protected override void ArrangeChildren()
    {
        var share = time / StepLength;
        var way = isFinalSpin ? 1 - (1 - share) * (1 - share) : share;
        current.Offset = new Vector2(0, Bounds.Height * way);
        next.Offset = new Vector2(0, Bounds.Height * (way - 1));
        base.ArrangeChildren();
    }

    private static string FlagSprite(int flag) => GameConstants.CountryForFlag(flag % GameConstants.Countries.Length).SpriteName;

    private void Spin(float seconds)
    {
        time += seconds;
        if (time < StepLength)
            return;
        time = 0;
        avatarIndex++;
        IsSpinning = !isFinalSpin;
        isFinalSpin = finalAvatar is not null;
        ChangeAvatar(IsSpinning ? avatarIndex : finalAvatar!.Value, finalAvatar ?? avatarIndex + 1);
        SetMotionBlur(isFinalSpin ? 0 : 1);
    }

    private void SetMotionBlur(float blur) => current.MotionBlur = next.MotionBlur = blur;

    /// <summary>One picture of the reel, with fainter copies trailing it.</summary>
    public sealed class ImageSet : Widget
    {
        private const int Copies = 2;
        private const float CopyDistance = 0.07f;
        private const float Margin = 8;

        public string SpriteName { get; private set; } = "";
        public Texture? Texture { get; private set; }
        public float MotionBlur { get; set; }

        public void SetSpriteName(string name) => (SpriteName, Texture) = (name, null);

        public void SetTexture(Texture? texture) => Texture = texture ?? Texture;

        protected override void Draw(Canvas canvas)
        {
            var flag = Ui!.Sprites.Get(SpriteName);
            var side = Math.Min(Bounds.Width, Bounds.Height) - 2 * Margin;
            var square = Rect.Around(Area.Center, new Vector2(side));
            var frame = flag.FitInto(square);
            for (var copy = Copies; copy > 0 && MotionBlur > 0; copy--)
                canvas.Sprite(flag, frame.Moved(0, -copy * CopyDistance * side), Color.White.Faded(MotionBlur / (1 << copy)));

            // The flag stays under the picture, and shows where that turns out to be broken.
            canvas.Sprite(flag, frame, Color.White);
            if (Texture is not null)
                canvas.Picture(Texture, square, side / 8);
        }
    }
}
