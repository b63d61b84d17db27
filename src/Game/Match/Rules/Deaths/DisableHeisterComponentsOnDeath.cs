using Engine.Content;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Takes a dead heister out of sight after a while. Only the last one is remembered.</summary>
public sealed class DisableHeisterComponentsOnDeath
    : SimulationBehaviour,
        IMatchPlayerDiedHandler,
        IMatchPlayerRespawnedHandler
{
    [Serialized]
    internal float _secondsToDisable = 5;

    private float _disableTime = -1;
    private MatchMode.CharacterDiedEvent _characterDiedEvent;

    public void HandleDeath(MatchMode.CharacterDiedEvent death)
    {
        var dead = death.DeadDamageReceiver;
        if (dead.HasValidObject() && dead.TeamOwner is { Team.Id: >= NetworkTeamId.MinimumCustomTeamId })
        {
            (_characterDiedEvent, _disableTime) = (death, Runner.SimulationTime + _secondsToDisable);
        }
    }

    public void HandleRespawn(MatchMode.CharacterRespawnedEvent respawn)
    {
        if (!respawn.Respawner.HasValidObject())
        {
            return;
        }

        var risen = respawn.Respawner.SceneObject;
        Show(risen, isShown: true);
        if (_disableTime >= 0 && _characterDiedEvent.DeadDamageReceiver.SceneObject == risen)
        {
            _disableTime = -1;
        }
    }

    protected override void Tick()
    {
        if (
            _disableTime < 0
            || Runner.SimulationTime < _disableTime
            || !_characterDiedEvent.DeadDamageReceiver.HasValidObject()
        )
        {
            return;
        }

        var dead = _characterDiedEvent.DeadDamageReceiver.SceneObject;

        // The last of a crew is still looked through, and his rig holds the camera.
        if (dead.Get<Spectatable>()?.GetRenderOutput().CurrentlySpectated != true)
        {
            Show(dead, isShown: false);
            _disableTime = -1;
        }
    }

    // His hitboxes are off for as long as he is dead, whatever the match's rules.
    private static void Show(SceneObject heister, bool isShown)
    {
        heister.Get<CharacterRenderRoot>()?.Enabled = isShown;
        if (heister.GetAllInChildren<CharacterRenderer>(includeInactive: true) is [var renderer, ..])
        {
            renderer.SceneObject.IsActive = isShown;
        }
    }
}
