namespace RadazUvodarIderezi.Scripts.App;

/// <summary>A store's own prompt for a rating. A build that is sold through one registers it in the global scope.</summary>
public interface IReviewManager
{
    /// <summary>What a launch needs, or null if the store refuses.</summary>
    Task<object?> RequestReviewFlow();

    /// <summary>Shows the store's prompt. True if the player got to its end.</summary>
    Task<bool> LaunchReviewFlow(object reviewInfo);
}
