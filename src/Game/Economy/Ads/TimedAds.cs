namespace Vantaro;

/// <summary>Asks for the timed ad at even intervals of the world's time. It belongs among the kept components, and only once.</summary>
public sealed class Add30AD : GameComponent
{
    private float addAD;

    public float ShowTime { get; set; } = 30;

    /// <summary>A reminder to rest the eyes, which is switched on with each ad.</summary>
    public Component? EyeProtection { get; init; }

    protected override void OnStart()
    {
        if (Scene.Find<Add30AD>() != this)
            Destroy();
    }

    protected override void Update()
    {
        addAD += Game.Clock.Delta;
        if (addAD <= ShowTime)
            return;
        addAD = 0;
        EyeProtection?.IsEnabled = true;
        Game.OpenAD.ShowTimedAd("Show30s");
    }
}

/// <summary>The moments at which the publisher can have an ad. Each name is that of its call to the host.</summary>
public enum AdMoment
{
    OpenPlayScene,
    OpenPaus,
    HomePage,
    OpenGameUI,
    PlayerDeath,
    OpenSet,
    OpenQuit,
    OpenChapter,
    OpenWin,
    OpenLose,
    OpenDifficultySelect,
}

/// <summary>Asks for the timed ads of its moments each time that it becomes active.</summary>
public sealed class JumpSceneOpenAD(params AdMoment[] moments) : GameComponent
{
    private int index;

    /// <summary>The next moment is let pass.</summary>
    public bool IsOpen { get; set; }

    /// <summary>How many more of <see cref="AdMoment.OpenGameUI"/> are let pass.</summary>
    public int IndexMax { get; init; }

    protected override void OnEnable()
    {
        foreach (var moment in moments.Order())
        {
            if (IsOpen)
                IsOpen = moment == AdMoment.OpenGameUI && ++index <= IndexMax;
            else
                Game.OpenAD.ShowTimedAd($"{moment}");
        }
    }
}

/// <summary>Has buttons ask for a timed ad, besides what they do.</summary>
public sealed class ButtonOpenAD(params (string ActionName, Pressable[] Buttons)[] entries) : GameComponent
{
    protected override void OnCreate()
    {
        foreach (var (actionName, buttons) in entries)
        {
            foreach (var button in buttons)
                button.OnPress += () => Game.OpenAD.ShowTimedAd(actionName);
        }
    }
}
