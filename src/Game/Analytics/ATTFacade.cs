namespace RadazUvodarIderezi.Scripts.Analytics;

public enum ATTStatus
{
    Unknown,
    Restricted,
    Denied,
    Authorized,
}

/// <summary>A platform's way of asking whether the player may be tracked.</summary>
public interface IATTRequester
{
    Task<ATTStatus> GetAppTransparencyStatus(bool allowPrompt);
}

/// <summary>For platforms that have no such prompt.</summary>
public sealed class NullATTRequester : IATTRequester
{
    public Task<ATTStatus> GetAppTransparencyStatus(bool allowPrompt) => Task.FromResult(ATTStatus.Authorized);
}

/// <summary>The player's consent to tracking, which a marketing endpoint needs before it starts.</summary>
public sealed class ATTFacade(IATTRequester attRequester)
{
    public Task<ATTStatus> RequestAuthorizationTrackingFromUser(bool allowPrompt) =>
        attRequester.GetAppTransparencyStatus(allowPrompt);
}
