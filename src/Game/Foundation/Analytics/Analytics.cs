/*
 * Turns things that happen in the game into events with colon-separated names, the broad group
 * first and the details after it. Nearly all the methods only build such a name and pass it to
 * NewDesignEvent, while NewBusinessEvent builds its own event with an amount and a currency. Both
 * ways end in Report, which logs the event and then raises Reported. No call depends on an earlier
 * one; the only thing that changes between calls is the list of listeners.
 */
namespace Vantaro;

/// <summary>Names the game's usage events. They go to the debug log and to whoever listens; nothing leaves the machine.</summary>
public sealed class Analytics(Game game)
{
    /// <summary>
    /// The first segment of all four tutorial names, so changing it renames them together.
    /// </summary>
    private const string Tutorial = "Tutorial1";

    /// <summary>
    /// Listeners run inside the reporting call, one after another. An exception from one skips
    /// those after it and reaches the game code that made the report.
    /// </summary>
    public event Action<AnalyticsEvent>? Reported;

    /// <summary>
    /// Value stays null here, which a listener can tell from a reported 0.
    /// </summary>
    public void NewDesignEvent(string name) => Report(new AnalyticsEvent(name));
    public void NewDesignEvent(string name, float value) => Report(new AnalyticsEvent(name, value));
    public void NewBusinessEvent(string eventName, string eventCurrency, int amount) => Report(new(eventName, amount, eventCurrency));

    public void StageStarted(string stageName) => NewDesignEvent($"Stages:Start:{stageName}");
    public void StageEnd(string stageName) => NewDesignEvent($"Stages:End:{stageName}");
    public void TrainingLevel(int level) => NewDesignEvent($"Trainings:Levels:{level}");
    public void PlayerReachedNewLevel(int level) => NewDesignEvent($"User:Share:Level:{level}");

    public void TutorialStarted() => NewDesignEvent($"{Tutorial}:Start");
    /// <summary>
    /// Step and tries both become part of the name: step 3 after 2 tries gives "Tutorial1:Step3:2",
    /// a different event from the same step after 1 try.
    /// </summary>
    public void ReportTutorialStepComplete(int step, int tries) => NewDesignEvent($"{Tutorial}:Step{step}:{tries}");
    public void ReportTutorialComplete() => NewDesignEvent($"{Tutorial}:Complete");
    public void ReportTutorialSkip() => NewDesignEvent($"{Tutorial}:Skip");

    public void SkillStarted(string skillId, string subStageName) => NewDesignEvent($"Skill:{skillId}:{subStageName}:start");
    public void SkillUnlocked(string skillId) => NewDesignEvent($"SkillUnlocked:{skillId}");

    public void SkillEnd(string skillId, string subStageName, bool won)
        => NewDesignEvent($"Skill:{skillId}:{subStageName}:complete:{(won ? "won" : "lost")}");

    public void ReportStoryAchivementComplete(int index) => NewDesignEvent($"Story:Complete:{index}");

    /// <summary>
    /// The count of watched parts is used only for a skipped story; a story seen to its end drops
    /// it.
    /// </summary>
    public void ReportStoryShow(int index, bool skipped, int watchedParts)
        => NewDesignEvent(skipped ? $"Story2:Show:{index}:skipped:{watchedParts}" : $"Story2:Show:{index}:watched");

    public void DemoEnter() => NewDesignEvent("Demo:Enter");
    public void DemoUsedClothesThatCostMoney(int times) => NewDesignEvent($"Demo:CostMoney:{times}");
    public void DemoEnd() => NewDesignEvent("Demo:End");

    public void MoneySpentOnClothes(string lookName) => NewDesignEvent($"Purchase:Clothes:{lookName}");
    /// <summary>
    /// Hyphens join type and price to "Training", so all three form one segment, unlike the
    /// colon-separated names around it.
    /// </summary>
    public void MoneySpentOnTraining(string skillType, int price) => NewDesignEvent($"Purchase:Training-{skillType}-{price}");
    public void MoneySpentOnTrainer() => NewDesignEvent("Purchase:Trainer");
    public void MoneySpentOnEnergy(int highestStage) => NewDesignEvent($"Purchase:Energy:{highestStage}");
    public void MoneySpentOnTime(string stageName) => MoneySpentOnStage(stageName, "Time");
    public void MoneySpentOnContinue(string stageName) => MoneySpentOnStage(stageName, "Continue");

    public void MoneySpentOnSkillContinue(string skillId, string subStageName)
        => NewDesignEvent($"Purchase:Skill:{skillId}:{subStageName}");

    /// <summary>
    /// Only the amounts that belong to the type enter the name; the others are ignored, whatever
    /// they hold.
    /// </summary>
    public void ReportPurchase(PurchaseType type, int coins, int qvDollars, int diamonds)
    {
        var name = type switch
        {
            PurchaseType.Coins => $"Coins:{coins}",
            PurchaseType.QVDollars => $"Dollars:{qvDollars}",
            PurchaseType.CoinDollarCombo => $"CoinsDollarsCombo:{coins}:{qvDollars}",
            PurchaseType.Tokens => $"Tokens:{diamonds}",
            _ => null,
        };
        // A type without an arm in the switch is dropped silently, so a new member of PurchaseType
        // needs its own arm to be reported.
        if (name is not null)
            NewDesignEvent(name);
    }

    public void FacebookDialogOpen() => NewDesignEvent("Facebook:DialogOpen");
    public void FacebookLogin() => NewDesignEvent("Facebook:Login");
    public void FacebookLoginSuccess() => NewDesignEvent("Facebook:LoginSuccess");
    public void FacebookLoginFailded() => NewDesignEvent("Facebook:LoginFail");
    public void FacebookFriendRequestSent(int count) => NewDesignEvent($"Facebook:FriendRequestsSent:{count}");

    public void LikedFacebookPage() => NewDesignEvent("User:LikeFacebookPage");
    public void RateAppSuccess() => NewDesignEvent("User:Rate:Success");
    public void RateAppRateShow() => NewDesignEvent("User:Rate:Show");
    public void ReportNotificationsOff() => NewDesignEvent("User:Notifications:Off");

    public void ReportMultiplayerMatchStart() => NewDesignEvent("GameStart:OnlineMultiplayer");
    public void ReportMultiplayerEvent(string name) => NewDesignEvent($"Multiplayer:{name}");
    /// <summary>
    /// Shares the name pattern of ordinary stages, so a room called like a stage would be counted
    /// with it.
    /// </summary>
    public void ReportMultiplayerGameMatch(string room) => StageStarted(room);
    public void ReportMultiplayerMatchEnd(string room) => NewDesignEvent($"GameEnd:OnlineMultiplayer:{room}");

    /// <summary>
    /// Whole minutes, with the fraction cut off: 59 seconds give 0 and 119 give 1.
    /// </summary>
    public void ReportMultiplayerDuration(string room, float seconds)
        => NewDesignEvent($"Multiplayer:Durations:{room}", (int)(seconds / 60));

    public void ReportLobbyComplete(bool success, string room)
        => NewDesignEvent($"Multiplayer:Lobby2:{room}:{(success ? "success" : "fail")}");

    public void ReportMultiplayerRematch(string room, bool accepted)
        => NewDesignEvent($"GameEnd:OnlineMultiplayer:Rematch:{room}:{(accepted ? "accepted" : "sent")}");

    /// <summary>
    /// The message goes into the name as it is, so a colon in it adds a segment.
    /// </summary>
    public void ReportMessageSent(string message, bool rematch)
        => NewDesignEvent($"Multiplayer:MessageSent:{message}:{(rematch ? "rematch" : "ingame")}");

    /// <summary>
    /// The rounded wait travels as the value, not in the name: 12.5 seconds are 2.5 steps, which
    /// round to 2 and give 10. The closing colon keeps this name distinct from the one
    /// ReportLobbyComplete builds.
    /// </summary>
    public void ReportMultiplayerLobbyMatchFound(string roomType, float seconds)
        => NewDesignEvent($"Multiplayer:Lobby2:{roomType}:success:", RoundTime(seconds));

    public void ReportMultiplayerLobbyQuit(string roomType, float seconds)
    {
        game.Debug.Trace($"{RoundTime(seconds)}");
        NewDesignEvent($"Multiplayer:Lobby2:{roomType}:fail:", RoundTime(seconds));
    }

    /// <summary>To the nearest five seconds; a half goes to the even step.</summary>
    public static float RoundTime(float seconds) => 5 * MathF.Round(seconds / 5, MidpointRounding.ToEven);

    /// <summary>Reported both ways round, so that it can be summed up by stage and by reason.</summary>
    private void MoneySpentOnStage(string stageName, string reason)
    {
        // One purchase makes two events, so a total over everything under "Purchase:Stage" counts
        // it twice.
        NewDesignEvent($"Purchase:Stage:{stageName}:{reason}");
        NewDesignEvent($"Purchase:Stage:{reason}:{stageName}");
    }

    /// <summary>
    /// Logging comes first, so the log entry is made even if a listener then throws.
    /// </summary>
    private void Report(AnalyticsEvent report)
    {
        game.Debug.DebugLog(report);
        Reported?.Invoke(report);
    }
}

/// <param name="Currency">Set for a business event alone, whose value is then the amount.</param>
public readonly record struct AnalyticsEvent(string Name, double? Value = null, string? Currency = null);

/// <summary>What a pack of the currency store holds.</summary>
public enum PurchaseType
{
    Coins,
    QVDollars,
    CoinDollarCombo,
    Tokens,
}
