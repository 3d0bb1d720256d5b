namespace Vantaro;

/// <summary>The two wishes for a rematch, and the button that shows them. When both want it, the match is loaded again.</summary>
public sealed class RematchAgreement(Game game, MatchParams setUp, MultiplayerGameDone results)
{
    private MRematchAccept opponent;

    /// <summary>One of the two has asked; true when the other had already.</summary>
    public event Action<bool>? OnWish;

    /// <summary>Whether the other player serves first next time.</summary>
    public bool SwapsServer { get; set; } = MIntro.ShouldSwitchStartingPlayerOnRematch(setUp.MultiplayerParams.MultiplayerVersion);

    /// <summary>For a match that reckons it out, and doesn't wait for the rival to decline.</summary>
    public bool CanOpponentPay { get; set; } = true;

    public RematchStatus MyStatus { get; private set; } = RematchStatus.Unknown;
    public RematchStatus OpponentStatus { get; private set; } = RematchStatus.Unknown;

    /// <summary>The next match is loading, and nothing can call it off.</summary>
    public bool IsAgreed { get; private set; }

    private MultiplayerRooms Rooms => game.Config.Get<MultiplayerRooms>();
    private int Balance => game.Wallet.CurrencyCount(Rooms.MultiplayerCurrencyType);

    private int Fee => setUp.MultiplayerParams is { UseRoomParams: true } online ? Rooms.FindRoomByType(online.RoomType)?.Fee ?? 0 : 0;

    public void SetUpButtons()
    {
        results.RematchCost = Fee > 0 ? $"Entry fee: {QVFormat.FormatPrice(Fee)} tokens" : "";
        if (game.Network.ConnectedPlayers() == 0)
            results.DisableButtons();
        else if (Balance >= Fee && CanOpponentPay)
            results.UpdateButtons(OpponentStatus);
        else
        {
            results.DisableRematchOnly();
            Decline();
        }
    }

    public void SendRequest()
    {
        if (MyStatus != RematchStatus.Unknown)
            return;
        MyStatus = RematchStatus.Accepted;
        new MRematchAccept(game.PlayerSettings.Level(), Balance, game.PlayerSettings.GetEloRating()).Send(game.Network);
        results.RematchSent();
        LoadIfAgreed();
    }

    public void Decline()
    {
        MyStatus = RematchStatus.Declined;
        game.Network.Send(QVNetworkMessageType.DeclineRematch);
    }

    public void OnOpponentAccept(MRematchAccept accept)
    {
        if (OpponentStatus != RematchStatus.Unknown)
            return;
        opponent = accept;
        OpponentStatus = RematchStatus.Accepted;
        if (MyStatus == RematchStatus.Unknown)
            results.UpdateButtons(OpponentStatus);
        LoadIfAgreed();
    }

    public void OnOpponentDecline()
    {
        if (IsAgreed)
            return;
        OpponentStatus = RematchStatus.Declined;
        results.UpdateButtons(OpponentStatus);
    }

    private void LoadIfAgreed()
    {
        IsAgreed = MyStatus == RematchStatus.Accepted && OpponentStatus == RematchStatus.Accepted;
        OnWish?.Invoke(IsAgreed);
        if (!IsAgreed)
            return;
        var last = setUp.MultiplayerParams;
        setUp.SetRematch(last with
        {
            RematchNumber = last.RematchNumber + 1,
            ActiveTag = SwapsServer ? 1 - last.ActiveTag : last.ActiveTag,
            OpponentLevel = opponent.OpponentLevel,
            OpponentCoins = opponent.Coins,
            EloRank = opponent.EloRank,
        });
        game.ScreenNavigation.LoadMatch(setUp);
    }
}
