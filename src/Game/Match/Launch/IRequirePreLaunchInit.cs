using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Localisation;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>A step of a match's launch that has to be done before the session starts.</summary>
public interface IRequirePreLaunchInit
{
    LocalisationKey Description { get; }

    Task PreLaunchInitAsync(TaskProgress taskProgress);
}
