using Engine;
using Engine.Reactive;
using Engine.Time;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.DataTransferObjects;

namespace RadazUvodarIderezi.Scripts.PlayFab;

/// <summary>The backend's clock: the device's, plus a difference that is asked for every ten minutes.</summary>
public sealed class PlayFabTimeFacade : IServerTime, IDisposable
{
    private readonly Clock _clock = Application.Current.Clock;
    private readonly ReactiveProperty<DateTime> _currentTimeSubject = new(DateTime.MinValue);
    private readonly AuthFacade _authFacade;
    private readonly AnimatedReactivePropertyFactory _animations;
    private readonly AsyncPoll _getRemoteTimePoll;
    private readonly AsyncPoll _updateSubjectPoll;
    private readonly Action _publish;
    private TimeSpan? _localToRemoteTimeOffset;

    public PlayFabTimeFacade(
        AuthFacade authFacade,
        AsyncPollFactory asyncPollFactory,
        AnimatedReactivePropertyFactory animations
    )
    {
        (_authFacade, _animations) = (authFacade, animations);
        _publish = () => _currentTimeSubject.Value = _clock.UtcNow + _localToRemoteTimeOffset!.Value;
        _getRemoteTimePoll = asyncPollFactory.Create(_ => PollRemoteTime(), TimeSpan.FromMinutes(10));
        _updateSubjectPoll = asyncPollFactory.Create(_ => UpdateSubject(), TimeSpan.FromSeconds(1));
        _updateSubjectPoll.StartPolling();
    }

    /// <summary>Moves every second; the minimum date until the backend has answered.</summary>
    public IReadOnlyReactiveProperty<DateTime> CurrentTime => _currentTimeSubject;

    /// <summary>Waits for a fetch in flight, and for the first one that succeeds.</summary>
    public async Task<DateTime> GetCurrentTime()
    {
        await (_getRemoteTimePoll.OngoingTask ?? Task.CompletedTask);
        if (_localToRemoteTimeOffset is null)
        {
            await _getRemoteTimePoll.AwaitNextPollCompletion();
        }

        return _clock.UtcNow + _localToRemoteTimeOffset!.Value;
    }

    /// <summary>Fetches the time at once, and regularly from then on. Before the first call nothing is fetched.</summary>
    public void ForceRefreshServerTime() => _getRemoteTimePoll.RestartPolling();

    public void Dispose()
    {
        _getRemoteTimePoll.Dispose();
        _updateSubjectPoll.Dispose();
    }

    private async Task PollRemoteTime()
    {
        var result =
            await _authFacade.WrapCloudScript<GetServerTimeRequest, GetServerTimeResult>(
                CloudFunctionNames.GetServerTime,
                new()
            ) ?? throw new InvalidDataException("The backend was asked for its time and answered with nothing.");
        _localToRemoteTimeOffset = result.ServerTime - _clock.UtcNow;
    }

    /// <summary>Once a second, also in matches: it leaves no garbage unless there is something to wait for.</summary>
    private Task UpdateSubject()
    {
        if (_localToRemoteTimeOffset is null || _getRemoteTimePoll.OngoingTask is not null)
        {
            return UpdateSubjectLater();
        }

        _animations.Gather(_publish);
        return Task.CompletedTask;
    }

    private async Task UpdateSubjectLater()
    {
        await GetCurrentTime();
        _animations.Gather(_publish);
    }
}
