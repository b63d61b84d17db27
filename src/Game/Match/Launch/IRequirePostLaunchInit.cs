using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Localisation;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>A step of a match's launch that needs the running session and its level.</summary>
public interface IRequirePostLaunchInit
{
    LocalisationKey Description { get; }

    Task PostLaunchInitAsync(TaskProgress taskProgress, CancellationToken cancellation);
}
