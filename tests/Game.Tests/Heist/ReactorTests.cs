using Engine.Content;
using Engine.Net;
using Engine.Physics;
using Engine.Rendering;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;

namespace Game.Tests.Heist;

/// <summary>The small parts from which a level's reactions are put together.</summary>
public sealed class ReactorTests
{
    private static readonly Dictionary<string, Case> Cases = new Case[]
    {
        Of(thing => new EnableOnNetworkValueChanged { _objectToEnable = Hidden(thing.Lamp) }, thing => thing.IsLit),
        Of(thing => new DisableOnNetworkValueChanged { _objectToDisable = thing.Lamp }, thing => !thing.IsLit),
        Of(
            thing => new EnableOutlinesOnNetworkValueChanged { _outlines = [Off(thing.Outline)] },
            thing => thing.Outline.Enabled
        ),
        Of(
            thing => new DisableOutlinesOnNetworkValueChanged { _outlines = [thing.Outline] },
            thing => !thing.Outline.Enabled
        ),
        Of(thing => new ShowHitboxesOnNetworkValueChanged { _hitboxes = [thing.Hitbox] }, thing => thing.CanBeHit),
        Of(thing => new HideHitboxesOnNetworkValueChanged { _hitboxes = [thing.Hitbox] }, thing => !thing.CanBeHit),
        Of(_ => new DespawnOnNetworkValueChanged(), thing => !thing.Object.IsValid),
        Of(_ => new InteractOnNetworkValueChanged(), thing => thing.Interactable.SuccessfulInteractionCount == 1),
        Of(thing => new EnableOnTrigger { _enableOnTrigger = [thing.Lamp] }, thing => thing.IsLit),
        Of(thing => new DisableOnTrigger { _disableOnTrigger = [Hidden(thing.Lamp)] }, thing => !thing.IsLit),
        Of(
            thing => new DeactivateOnTrigger
            {
                _hitboxesToDeactivate = [thing.Hitbox],
                _gameObjectsToDeactivate = [thing.Lamp],
            },
            thing => !thing.CanBeHit && !thing.IsLit
        ),
        Of(thing => new DisableHitboxOnTrigger { _disableOnTrigger = [thing.Hitbox] }, thing => !thing.CanBeHit),
        Of(_ => new ChangeInteractionStateOnTrigger(), thing => !thing.Interactable.EnabledLocal),
        Of(
            thing => new SetRigidbodyConstraintsOnTrigger { _rigidbody = thing.Panel },
            thing => thing.Panel.Transform.Position.Y < -1
        ),
    }.ToDictionary(each => each.Name);

    public static TheoryData<string> Names => [.. Cases.Keys];

    [Theory]
    [MemberData(nameof(Names))]
    public void It_waits_for_the_count_to_move_and_then_acts_on_host_and_client(string name)
    {
        var template = Build(Cases[name].Reactor);
        using var session = TestSession.Start(
            new()
            {
                Clients = 1,
                Conditions = TestSessionOptions.PoorLine,
                Templates = [template],
            }
        );
        var spawned = session.Host.Runner.Spawn(template)!;
        session.Pass(1);
        var things = session.Peers.Select(peer => new Thing(peer.Runner.FindObject(spawned.Id)!)).ToList();
        things.Select(Cases[name].HasActed).ShouldBe([false, false]);

        spawned.SceneObject.Require<NetworkedGenericGameEventTracker>().OnGenericGameEventTrackerValueChange(1);
        session.Pass(2);

        things.Select(Cases[name].HasActed).ShouldBe([true, true]);
        if (things[0].Object is { IsValid: true } thing && thing.SceneObject.Get<ILastingTriggerable>() is not null)
        {
            var late = session.Join();
            session.Pass(2);
            Cases[name].HasActed(new(late.Runner.FindObject(spawned.Id)!)).ShouldBeTrue("for who joins later, too");
        }
    }

    [Fact]
    public void Who_joins_amid_a_staged_moment_finds_it_as_far_as_it_has_come_for_the_others()
    {
        var template = Build(thing => new SwitchInTurnOnNetworkValueChanged
        {
            _steps =
            [
                new() { Seconds = 0.5f, Shown = Hidden(thing.Lamp) },
                new() { Seconds = 6, Hidden = thing.Panel.SceneObject },
            ],
        });
        using var session = TestSession.Start(1, default, template);
        var spawned = session.Host.Runner.Spawn(template)!;
        session.Pass(1);
        spawned.SceneObject.Require<NetworkedGenericGameEventTracker>().OnGenericGameEventTrackerValueChange(1);
        session.Pass(2);

        session.Join();
        session.Pass(3.5f);
        Seen().ShouldBe([(true, true), (true, true), (true, true)]);

        session.Pass(1);
        Seen().ShouldBe([(true, false), (true, false), (true, false)]);

        IEnumerable<(bool IsLit, bool HasPanel)> Seen() =>
            session
                .Peers.Select(peer => new Thing(peer.Runner.FindObject(spawned.Id)!))
                .Select(thing => (thing.IsLit, thing.Object.SceneObject.Find("Panel")!.IsActive));
    }

    [Fact]
    public void An_outline_follows_the_counts_of_what_characters_do()
    {
        var root = new SceneObject("Thing");
        root.Add<NetworkObject>();
        var (on, off) = (
            root.AddChild("On").Add<EventTrackerBehaviour>(),
            root.AddChild("Off").Add<EventTrackerBehaviour>()
        );
        root.Add(
            new ObjectiveOutline
            {
                _activationEventTrackerBehaviours = [on],
                _deactivationEventTrackerBehaviours = [off],
            }
        );
        var template = root.FinishEditing().Require<NetworkObject>();
        using var session = TestSession.Start(1, default, template);
        var outline = session.Host.Runner.Spawn(template)!.SceneObject.Require<ObjectiveOutline>();
        Shown().ShouldBe((false, false));

        outline._activationEventTrackerBehaviours[0].CurrentEventsObservable.Value = 1;
        Shown().ShouldBe((true, true));

        outline._deactivationEventTrackerBehaviours[0].CurrentEventsObservable.Value = 1;
        Shown().ShouldBe((false, false));

        (bool, bool) Shown()
        {
            session.Pass(0.2f);
            return (outline.Enabled, session.Client().Twin(outline).Enabled);
        }
    }

    private static Case Of<T>(Func<Thing, T> reactor, Func<Thing, bool> hasActed)
        where T : Component => new(typeof(T).Name, reactor, hasActed);

    private static SceneObject Hidden(SceneObject lamp)
    {
        lamp.IsActive = false;
        return lamp;
    }

    private static Outline Off(Outline outline)
    {
        outline.Enabled = false;
        return outline;
    }

    /// <summary>A receiver of triggers hears of the count through a trigger.</summary>
    private static NetworkObject Build(Func<Thing, Component> make)
    {
        var root = new SceneObject("Thing");
        var use = new Interaction { InteractionCanStartVerifierContainer = new(root.Add<DummyInteractionVerifier>()) };
        root.Add<NetworkObject>();
        root.Add<HitboxRoot>();
        root.AddChild("Reach").Add(Hitbox.Box(Vector3.One, Vector3.Zero));
        root.Add(new Interactable { _interactions = [use], _maxNumberOfInteractions = 5 });
        root.Add<Outline>();
        root.Add<TriggerBehaviour>();
        root.AddChild("Lamp");
        root.AddChild("Panel").Add(new RigidBody { FrozenAxes = FrozenAxes.All }).SceneObject.Add<BoxCollider>();
        var reactor = root.Add(make(new(root.Require<NetworkObject>())));
        var handler = reactor as IHandleNetworkValueChanges ?? root.Add<TriggerOnNetworkValueChanged>();
        root.Add(new NetworkedGenericGameEventTracker { _networkValueChangeHandlers = [handler] });
        return root.FinishEditing().Require<NetworkObject>();
    }

    private sealed record Case(string Name, Func<Thing, Component> Reactor, Func<Thing, bool> HasActed);

    private sealed record Thing(NetworkObject Object)
    {
        public SceneObject Lamp => Object.SceneObject.Find("Lamp")!;
        public Outline Outline => Object.SceneObject.Require<Outline>();
        public Hitbox Hitbox => Object.SceneObject.GetInChildren<Hitbox>()!;
        public RigidBody Panel => Object.SceneObject.GetInChildren<RigidBody>()!;
        public Interactable Interactable => Object.SceneObject.Require<Interactable>();
        public bool IsLit => Lamp.IsActive;
        public bool CanBeHit => Object.SceneObject.Require<HitboxRoot>().IsHitboxActive(Hitbox);
    }
}
