namespace Vantaro;

/// <summary>Tells the player of damaged saved files, as soon as a screen is on top that a dialog doesn't disturb.</summary>
public sealed class BrokenFilesNotice : GameComponent
{
    private readonly Queue<BrokenFile> untold = [];

    protected override void Update()
    {
        if (Game.Navigation is not { TopLayer: MenuScreen { IsEntered: true } and not IntroScreen, Loading: not { IsCovering: true } })
            return;
        if (untold.Count == 0 && Game.BrokenFiles.HasUntold)
        {
            foreach (var file in Game.BrokenFiles.TakeUntold())
                untold.Enqueue(file);
        }
        if (untold.TryDequeue(out var next))
            Game.Dialog.ShowOk("Damaged File", next.Message, "Ok");
    }
}
