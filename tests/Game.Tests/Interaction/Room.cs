using Content.Texts;
using Content.Ui;
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Scenes;
using Game.Tests.Characters;
using Game.Tests.Combat;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace Game.Tests.Interactions;

/// <summary>An arena with one thing at the origin, and an armed player who looks at it from -z or from +z.</summary>
internal sealed class Room : IDisposable
{
    private readonly Dictionary<TestPeer, SceneObject> _things = [];

    /// <param name="isRemote">The player is a client, 120 ms from the host on a line that loses packets.</param>
    public Room(SceneObject thing, bool isRemote = false, float z = -1.5f)
    {
        var options = isRemote
            ? new TestSessionOptions { Clients = 1, Conditions = TestSessionOptions.PoorLine }
            : new() { Mode = GameMode.Single };
        Arena = new Arena(
            options,
            new Puppet(),
            new FixedLoadout { Firearm = Fighters.Exact },
            new Interactor { _throttlePeriod = 0.05f }
        );
        thing.Ensure<SmartInjectionRoot>().SceneObject.FinishEditing();
        foreach (var peer in Session.Peers)
        {
            peer.Do(() =>
            {
                var scope = Arena
                    .ScopeOf(peer)
                    .BuildChild(
                        "Level",
                        builder =>
                        {
                            builder.Register<InterstitialQueue>();
                            builder.Register<PubSub>();
                            builder.RegisterOnNewObject<GlobalAudioSource>(nameof(GlobalAudioSource));
                            builder.Register(_ => LanguageFiles.Facade("en"));
                        }
                    );
                _things[peer] = scope.Instantiate(thing);
                peer.Runner.RegisterSceneObjects(_things[peer].GetAllInChildren<NetworkObject>());
            });
        }

        Peer = Session.Peers[^1];
        Body = Arena.Spawn(Peer, new(0, 0, z));
        Session.Pass(1);
        Player = Peer.Twin(Body);
        LookAt(new(0, 1.2f, 0));
    }

    public Arena Arena { get; }
    public TestSession Session => Arena.Session;
    public TestPeer Peer { get; }

    /// <summary>The character on the host.</summary>
    public CharacterStateMachine Body { get; }

    /// <summary>The character where it is played.</summary>
    public CharacterStateMachine Player { get; }
    public Interactor.Model Model => Player.SceneObject.Require<Interactor>().GetModel();
    public string Prompt => Model.InteractionText.Value.Value;

    public T On<T>(TestPeer peer)
        where T : Component => _things[peer].GetAllInChildren<T>(includeInactive: true)[0];

    public void LookAt(Vector3 point)
    {
        Player.TurnTowards(point);
        Session.Step();
        Player.Puppet.Input.AimDelta = default;
        Session.Pass(0.4f);
    }

    /// <summary>Holds a button, or none for -1, and goes on holding it afterwards.</summary>
    public void Hold(int button, float seconds)
    {
        Player.Puppet.Input.InteractionIndex = button;
        Player.Puppet.Input.DesiredCharacterState = button < 0 ? CharacterState.Ready : CharacterState.Interacting;
        Session.Pass(seconds);
    }

    public void Walk(float seconds)
    {
        Player.Puppet.Input.DesiredMovementFraction = new(0, 1);
        Session.Pass(seconds);
        Player.Puppet.Input.DesiredMovementFraction = default;
    }

    public void Dispose() => Arena.Dispose();
}
