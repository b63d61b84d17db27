/*
 * Registers an agent with the team manager and keeps that entry up to date. The callbacks only
 * note the new team or AI state and set a flag; Tick then removes the old entry and makes a new
 * one, so several changes before a tick cost one registration.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Keeps a character in the books of <see cref="TeamAiManager"/>, whoever plays it. Guards think for themselves.</summary>
[TickAfter(typeof(TeamOwner))]
public sealed class TeamAiAgent : SimulationBehaviour, IOnTeamChanged, IRespawn, IAiComponent
{
    [AutoGet]
    internal AiAgent _aiAgent = null!;

    [AutoGet]
    internal NpcSetPieceInitializer? _npcSetPieceInitializer;

    [Inject(Optional = true)]
    private TeamAiManager? _teamAiManager;

    private NetworkTeamId _currentTeam;
    /// <summary>
    /// What the manager was last told, kept apart from the current values because Unregister has to
    /// repeat exactly that. If a human's agent gets its AI enabled, removing it with the new value
    /// would leave him in the count of humans.
    /// </summary>
    private NetworkTeamId _registeredTeam;
    private bool _currentIsAiEnabled;
    private bool _registeredIsAiEnabled;
    private bool _respawnDirty;

    /// <summary>
    /// An agent without an initializer passes as no guard.
    /// </summary>
    private bool HasTeamMates =>
        _currentTeam.IsValid
        && _currentTeam != NetworkTeamId.Civilians
        && _npcSetPieceInitializer is not { Type: NpcType.Guard };

    public void OnJoinedTeam(NetworkTeamId team) => (_currentTeam, _respawnDirty) = (team, true);

    public void OnLeftTeam(NetworkTeamId team) => (_currentTeam, _respawnDirty) = (NetworkTeamId.Invalid, true);

    public void Respawn() => _respawnDirty = true;

    public void EnableAI() => (_currentIsAiEnabled, _respawnDirty) = (true, true);

    public void DisableAI() => (_currentIsAiEnabled, _respawnDirty) = (false, true);

    protected override void Tick()
    {
        // Without state authority the flag stays set, so the change is made up for once authority
        // arrives.
        if (_respawnDirty && HasStateAuthority)
        {
            Unregister();
            Register();
            _respawnDirty = false;
        }
    }

    /// <summary>
    /// Needs no check of authority, since it does nothing unless a registration made here is still
    /// open.
    /// </summary>
    protected override void Despawned() => Unregister();

    private void Register()
    {
        if (HasTeamMates && _teamAiManager is not null)
        {
            (_registeredTeam, _registeredIsAiEnabled) = (_currentTeam, _currentIsAiEnabled);
            _teamAiManager.RegisterAiAgent(_aiAgent, _registeredTeam, _registeredIsAiEnabled);
        }
    }

    private void Unregister()
    {
        if (_registeredTeam.IsValid)
        {
            // The manager is there, because a valid registered team is stored only after Register
            // has checked for it.
            _teamAiManager!.UnregisterAiAgent(_aiAgent, _registeredTeam, _registeredIsAiEnabled);
            // Makes a second call harmless, such as a despawn after the agent has already been
            // taken out.
            _registeredTeam = NetworkTeamId.Invalid;
        }
    }
}
