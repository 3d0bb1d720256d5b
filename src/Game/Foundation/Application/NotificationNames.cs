namespace Vantaro;

/// <summary>The messages of <see cref="QVNotificationCenter"/>.</summary>
public static class NotificationNames
{
    /// <summary>The saved records may have been replaced by the cloud's; whoever shows them reads them again.</summary>
    public const string ConflictResolved = "MessageConflictResolved";

    public const string NewCloudData = "CloudSync.NewData";
    public const string RateSuccess = "Rate.Success";
    public const string LikeSuccess = "Like.Success";
    public const string SignInSucceeded = "QVGooglePlayServices.onSignInSucceeded";
    public const string SignInFailed = "QVGooglePlayServices.onSignInFail";
}
