using Engine.Content;
using Engine.Injection;
using RadazUvodarIderezi.Scripts.Progression;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Lobby;

/// <summary>Binds the badges below it to the sum of several places: all that a button leads to.</summary>
public sealed class PlacesPipBinder : GetComponentsBinder<NotificationPip>
{
    /// <summary>Names the sum.</summary>
    [Serialized]
    internal string _path = "";

    [Serialized]
    internal string[] _places = [];

    /// <summary>Whose unclaimed rewards count too.</summary>
    [Serialized]
    internal ShortId[] _tracks = [];

    [Inject]
    private NotificationPipsFacade _notificationPipsFacade = null!;

    [Inject]
    private ProgressionTrackFacade _progressionTrackFacade = null!;

    protected override NotificationPip GetModel() =>
        _notificationPipsFacade.GetNotificationPip(
            _path,
            _places
                .Select(_notificationPipsFacade.GetNotificationPip)
                .Concat(
                    _tracks.Select(track =>
                        _notificationPipsFacade.GetNotificationPip(_progressionTrackFacade.GetProgressionTrack(track))
                    )
                )
        );
}
