namespace Vantaro;

/// <summary>Asks the relay for a win, and dials again if need be. Both can think that they have won; only one is paid.</summary>
/// <param name="onVerdict">Told once whether the win is granted. A relay that can't be reached in time has refused it.</param>
public sealed class WinClaim(string matchName, Action<bool> onVerdict) : GameComponent
{
    private const float PatienceSeconds = 30;
    private const float RetrySeconds = 1;

    protected override void OnEnable()
    {
        Game.Network.OnNotice += OnNotice;
        this.WaitAndExecute(PatienceSeconds, () => End(isGranted: false));
        Ask();
    }

    protected override void OnDisable() => Game.Network.OnNotice -= OnNotice;

    private void Ask()
    {
        if (!Game.Network.Claim(matchName))
            Game.Network.Start(Game.ConfigBase.GetMatchServerAppName());
    }

    private void OnNotice(RelayNotice notice)
    {
        switch (notice)
        {
            case RelayNotice.JoinedLobby:
                Ask();
                break;
            case RelayNotice.ConnectionFailed or RelayNotice.TooManyUsers or RelayNotice.ClaimPutOff:
                this.WaitAndExecute(RetrySeconds, Ask);
                break;
            case RelayNotice.ClaimGranted or RelayNotice.ClaimRefused:
                End(notice == RelayNotice.ClaimGranted);
                break;
        }
    }

    private void End(bool isGranted)
    {
        IsEnabled = false;
        onVerdict(isGranted);
    }
}
