using Engine.Async;
using Engine.Content;
using Engine.Injection;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match.Events;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Publishes, on the authority, what a character of a players' team does.</summary>
public sealed class CharacterEventPublisher
    : KeyedEventPublisher<CharacterKey>,
        ICharacterEventPublisher,
        IOnJump,
        IMatchOutputCalculatedHandler
{
    private readonly JumpEvent _jumpEvent = new();

    [AutoGet]
    internal TeamOwner _teamOwner = null!;

    [Inject]
    private Locator<MatchMode> _matchModeLocator = null!;

    private MatchMode? _matchMode;

    public void PublishEvent<TEvent>(TEvent characterEvent)
    {
        if (HasStateAuthority && _teamOwner.Team.Id >= NetworkTeamId.MinimumCustomTeamId)
        {
            Publish(new(Object.Id, _teamOwner.Team), characterEvent);
        }
    }

    public void OnMatchOutputCalculated(MatchOutput matchOutput)
    {
        if (HasStateAuthority && matchOutput.MatchSummaryModel?.MatchResults is { } results)
        {
            var hasWon = results.WinningTeams.Contains(_teamOwner.Team);
            PublishEvent(new CompleteMatchEvent(hasWon, hasWon && results.StealthCompletion));
        }
    }

    void IOnJump.OnJump() => PublishEvent(_jumpEvent);

    protected override void Start() => FollowMatchAsync().Forget();

    protected override void OnDestroy() => _matchMode?.RemoveMatchOutputCalculatedHandler(this);

    private async Task FollowMatchAsync()
    {
        _matchMode = await _matchModeLocator.ToTask(DestroyToken);
        _matchMode.AddMatchOutputCalculatedHandler(this);
    }
}
