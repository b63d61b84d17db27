using Engine.Injection;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace Support;

/// <summary>A running match on a wide floor, for one kind of character.</summary>
public sealed class Arena : IDisposable
{
    private readonly Dictionary<TestPeer, Scope> _scopes = [];
    private readonly CharacterStateMachine _template;
    private readonly List<Buff> _buffs;

    /// <param name="extras">Added to the character's body; a <see cref="Puppet"/> if there are none.</param>
    public Arena(TestSessionOptions options, params Component[] extras)
    {
        _buffs = options.Templates.OfType<Buff>().ToList();
        var match = CharacterTemplates.RunningMatch();
        _template = CharacterTemplates.Character("Character", extras is [] ? [new Puppet()] : extras);
        Session = TestSession.Start(
            options with
            {
                Templates = [_template, match, .. options.Templates],
                Prepare = Prepare,
            }
        );
        Match = Session.Host.Runner.Spawn(match)!;
    }

    /// <summary>For a single player.</summary>
    public Arena(params Component[] extras)
        : this(new TestSessionOptions { Mode = GameMode.Single }, extras) { }

    public TestSession Session { get; }

    public MatchMode Match { get; }

    public Scope ScopeOf(TestPeer peer) => _scopes[peer];

    /// <summary>Spawns a heister for the player, or a policeman if there is none.</summary>
    public CharacterStateMachine Spawn(TestPeer? player, Vector3 feet = default) =>
        Session.Host.Runner.Spawn(
            _template,
            feet,
            inputAuthority: player?.Player ?? PlayerRef.None,
            beforeSpawned: character =>
                character.SceneObject.Require<TeamOwner>().Team = player is null
                    ? NetworkTeamId.Cops
                    : NetworkTeamId.Heisters
        )!;

    /// <summary>The host's own character, standing ready.</summary>
    public CharacterStateMachine Enter(Vector3 feet = default)
    {
        var character = Spawn(Session.Host, feet);
        Session.Step(5);
        return character;
    }

    public void Dispose() => Session.Dispose();

    private SessionArgs Prepare(TestPeer peer, SessionArgs args)
    {
        Blockout.Block(-500, -1, -500, 500, 0, 500);
        _scopes[peer] = CharacterScope.Build(peer.Runner, _buffs);
        return args with { ObjectProvider = _scopes[peer].Resolve<NetworkObjectPool>() };
    }
}
