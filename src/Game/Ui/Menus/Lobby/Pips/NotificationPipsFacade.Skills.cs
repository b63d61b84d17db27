using System.Reactive.Linq;

namespace RadazUvodarIderezi.Scripts.Lobby;

// Each level brings a point for the skills of every heister. It is news until the player has looked at them.
public sealed partial class NotificationPipsFacade
{
    private const string Skills = "Skills";

    /// <summary>The player has been where he can spend the points that he has.</summary>
    public void DismissSkillPoints()
    {
        if (_globalModel.LocalPlayerProfileModel.Value is { } profile)
        {
            _globalModel.ViewedItemsState.SetViewed(PointOf(profile.ProfileData.Level.Value));
        }
    }

    private static string PointOf(int level) => $"{Skills}.{level}";

    private void CountSkillPoints() =>
        GetNotificationPip(
            Skills,
            pip =>
                pip.AddUnviewedSource(
                    _globalModel
                        .LocalPlayerProfileModel.Select(profile => profile?.ProfileData.Level ?? Observable.Return(0))
                        .Switch()
                        .Select(level =>
                            level > 0
                                ? IsViewed(PointOf(level)).Select(isViewed => isViewed ? 0 : 1)
                                : Observable.Return(0)
                        )
                        .Switch()
                )
        );
}
