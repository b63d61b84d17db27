using Engine.Content;
using RadazUvodarIderezi.Scripts.Match.Events;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Publishes, on the authority, what a character of a players' team does.</summary>
public sealed class CharacterEventPublisher : KeyedEventPublisher<CharacterKey>, ICharacterEventPublisher, IOnJump
{
    private readonly JumpEvent _jumpEvent = new();

    [AutoGet]
    internal TeamOwner _teamOwner = null!;

    public void PublishEvent<TEvent>(TEvent characterEvent)
    {
        if (HasStateAuthority && _teamOwner.Team.Id >= NetworkTeamId.MinimumCustomTeamId)
        {
            Publish(new(Object.Id, _teamOwner.Team), characterEvent);
        }
    }

    void IOnJump.OnJump() => PublishEvent(_jumpEvent);
}
