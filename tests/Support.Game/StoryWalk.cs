using Engine.Mathematics;
using Engine.Physics;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.UI.HUD;

namespace Support;

/// <summary>
/// A heist's story without the ways between its steps: nobody else is in the house, hands reach everything at once, and what
/// runs by itself is soon through. After each step the crew must still be led on: what the HUD asks for can be done, and
/// every marker stands at something that answers.
/// </summary>
public sealed class StoryWalk
{
    public const string Masks = "masks";
    public const string Alarm = "alarm";

    /// <summary>From a marker to what it is about, which may be several things that lie side by side.</summary>
    private const float MarkersReach = 2;

    /// <summary>For which a crew waits until what it has set going is through.</summary>
    private const float Patience = 8;

    /// <summary>Far more than any heist takes.</summary>
    private const int MostSteps = 100;

    private readonly TestMatch _match;
    private readonly Vector3 _start;

    public StoryWalk(TestMatch match)
        : this(match, match.Host.Position)
    {
        match.Host.All<HeistAlertnessIndicator>().ForEach(one => match.Host.Runner.Despawn(one.Object));
        All<HackableComputer>().ForEach(static machine => machine._totalHackTime = 2);
        foreach (var drill in All<DrillPlacer>().Select(static place => place._drillPrefab))
        {
            (drill._totalDrillTime, drill._minDrillAutoJams, drill._maxDrillAutoJams) = (2, 0, 0);
        }
    }

    private StoryWalk(TestMatch match, Vector3 start) => (_match, _start) = (match, start);

    /// <summary>The key of what the HUD says.</summary>
    public string Asked => Step.GetModel().Description.Value;

    /// <summary>The crew has enough, and whoever drives need only be told.</summary>
    private bool MayLeave => Asked is "OBJECTIVE_TELL_DRIVER" or "OBJECTIVE_CAST_OFF";

    /// <summary>Whoever drives has been told, and only waits for those who are late.</summary>
    public bool IsLeaving => Step.GetModel().Unit.Value == LevelObjective.Unit.Seconds;

    /// <summary>Who leaves when he is asked to.</summary>
    internal Interactable Driver =>
        All<DepartureVerifier>()
            .Select(static driver => driver.SceneObject.Require<Interactable>())
            .First(static driver => driver.CanBeAimedAt);

    private LevelObjective Step =>
        _match.Host.All<LevelObjective>().Find(static step => step.IsCurrentObjective.Value)
        ?? throw new InvalidOperationException("The HUD asks for nothing.");

    private static string? AskedOf(MatchPlayer player) =>
        player.Scope.Resolve<LevelObjectiveDirector>().GetModel().CurrentLevelObjective.Value?.Description.Value;

    private GenericGameEventTracker Counted => Step._eventTracker!.GenericGameEventTracker!;

    /// <summary>Of a house as it is, with everybody in it.</summary>
    internal static StoryWalk Amid(TestMatch match) => new(match, match.Host.Position);

    /// <summary>All orders of some steps, but for those in which one comes before what it needs.</summary>
    public static IEnumerable<string[]> OrdersOf(string[] steps, params (string First, string Then)[] needs) =>
        steps is []
            ?
            [
                [],
            ]
            : from step in steps
            where !Array.Exists(needs, need => need.Then == step && steps.Contains(need.First))
            from rest in OrdersOf([.. steps.Where(other => other != step)], needs)
            select (string[])[step, .. rest];

    /// <summary>
    /// Does things all at once, the players taking turns. Each is <see cref="Masks"/>, <see cref="Alarm"/>, or the beginning of
    /// the name of something that can be used or walked into. What doesn't answer, even after a while, is left alone.
    /// </summary>
    public void Do(params string[] things)
    {
        var crew = Crew;
        foreach (var (index, thing) in things.Index())
        {
            Try(crew[index % crew.Count], thing);
        }

        Settle();
    }

    /// <summary>One of them does things by himself.</summary>
    public void Do(MatchPlayer player, params string[] things)
    {
        Array.ForEach(things, thing => Try(player, thing));
        Settle();
    }

    /// <summary>He falls dead, and leaves what he carries.</summary>
    public void Kill(MatchPlayer player)
    {
        player.Die();
        Settle();
    }

    /// <summary>His machine stops, and the others go on without him.</summary>
    public void Lose(MatchPlayer player)
    {
        var seat = _match.Host.Sees(player).Require<PlayFabDataBehaviour>();
        player.PullThePlug();
        _match.Until(() => !seat.IsRealPlayer);
        Settle();
    }

    /// <summary>He has started his machine again, and finds the others where they are by now.</summary>
    public void TakeBack(MatchPlayer player)
    {
        var again = _match.Boot(player.Application.Device.DataFolder);
        again.Input = player.Input;
        _match.Launch(again);
        Settle();
    }

    /// <summary>Does only what the HUD asks for, until the crew has got away with it.</summary>
    public void GoHome()
    {
        for (var count = 0; !IsLeaving; count++)
        {
            if (count == MostSteps)
            {
                throw new InvalidOperationException($"The HUD never stops asking for {Asked}.");
            }

            GoOn();
            Settle();
        }

        // Nobody drives off while one of them has loot to bring.
        while (Carrier is { } carrier)
        {
            Deliver(carrier, All<LootItemConsumer>()[0]);
        }

        var driver = Driver;
        Crew.ForEach(player => Put(player, driver.Transform.Position));
        Use(_match.Host, driver);
        _match.Until(() => _match.Mode.CurrentState == MatchMode.State.DisplayingResults, seconds: 5);
        if (!_match.Host.Scope.Resolve<LevelObjectiveDirector>().CheckObjectivesComplete())
        {
            throw new InvalidOperationException("The crew has left, and lost all the same.");
        }
    }

    /// <summary>Does one thing that the HUD asks for, if anything can be done about it just now.</summary>
    internal void Nudge()
    {
        var player = _match.Host;
        if (Ways(player).FirstOrDefault() is { } way)
        {
            way();
        }
        else if (Things.Find(each => IsMarked(each) && Answers(each, player)) is { } opener)
        {
            Use(player, opener);
        }
    }

    private void Try(MatchPlayer player, string thing)
    {
        if (thing == Masks)
        {
            player.PutOnMask();
        }
        else if (thing == Alarm)
        {
            _match.Host.All<GlobalHeistAlertness>().Single().AlertEveryone(null!, default(Vector3));
        }
        else if (All<LootItemConsumer>().Find(IsMeant) is { } zone)
        {
            Deliver(player, zone);
        }
        else if (All<TriggerOnTriggerEnter>().Find(IsMeant) is { } volume)
        {
            volume._triggerBehaviour.Trigger();
        }
        else if (!All<Interactable>(includeInactive: true).Exists(IsMeant))
        {
            throw new ArgumentException($"There is no '{thing}'.");
        }
        else if (Await(() => Things.Find(each => IsMeant(each) && Answers(each, player))) is { } found)
        {
            Use(player, found);
        }

        bool IsMeant(Component part) => part.Name.StartsWith(thing);
    }

    private void GoOn()
    {
        var (player, isDelivered) = (
            _match.Host,
            Counted.GenericGameEventVariant == GenericGameEventVariant.LootSecured
        );
        if (Counted.GenericGameEventVariant == GenericGameEventVariant.MaskUp)
        {
            player.PutOnMask();
            return;
        }

        // Whoever has his hands full of other things brings those home first.
        var ways = Ways(player).Take(isDelivered ? int.MaxValue : 1).Select(Go).Count();
        if ((isDelivered || ways == 0) && Carrier is { } carrier)
        {
            Deliver(carrier, All<LootItemConsumer>()[0]);
        }
        else if (ways == 0 && Things.Find(each => IsMarked(each) && Answers(each, player)) is { } opener)
        {
            Use(player, opener);
            Await(() => Ways(player).FirstOrDefault());
        }

        static bool Go(Action way)
        {
            way();
            return true;
        }
    }

    /// <summary>Some are only used by the house itself.</summary>
    private List<Interactable> Things =>
        All<Interactable>().FindAll(static thing => thing._hitboxRoot.Hitboxes.Length > 0);

    /// <summary>Those who are there and live, the host first.</summary>
    private List<MatchPlayer> Crew =>
        [
            .. _match.Players.Where(player =>
                player is { IsRunning: true, IsLaunched: true } && _match.Host.Sees(player).Require<HitPoints>().IsAlive
            ),
        ];

    private MatchPlayer? Carrier => Crew.Find(player => !HandOf(player).LootInventory!.IsEmpty);

    /// <summary>What the player can do at once that the HUD's step counts. Loads count when they are delivered.</summary>
    private IEnumerable<Action> Ways(MatchPlayer player)
    {
        var counted = Counted;
        var wanted =
            counted.GenericGameEventVariant is GenericGameEventVariant.LootSecured
                ? GenericGameEventVariant.PickedUpLoot
                : counted.GenericGameEventVariant;
        foreach (var publisher in All<GenericGameEventInvoker>())
        {
            if (publisher.GenericGameEventVariant != wanted || !Meets(publisher, counted))
            {
                continue;
            }

            if (publisher.SceneObject.GetInParents<Interactable>() is { } thing && Answers(thing, player))
            {
                yield return () => Use(player, thing);
            }
            else if (publisher.SceneObject.GetInParents<TriggerOnTriggerEnter>() is { } volume && IsWaiting(volume))
            {
                yield return volume._triggerBehaviour.Trigger;
            }
        }

        if (counted.GenericGameEventVariant == GenericGameEventVariant.LootSecured)
        {
            foreach (var bag in All<LootBag>().Where(bag => Answers(bag.Interactable, player)))
            {
                yield return () => Use(player, bag.Interactable);
            }
        }
    }

    /// <summary>Lets the events arrive, and fails if they have left the crew without a lead.</summary>
    private void Settle()
    {
        _match.Pass(0.4f);
        _match.Until(() => Crew.TrueForAll(player => AskedOf(player) == Asked), seconds: 1);
        if (IsLeaving)
        {
            return;
        }

        foreach (var marker in Markers)
        {
            if (!IsAnswered(marker))
            {
                throw new InvalidOperationException(
                    $"While the HUD says {Asked}, a marker at {marker} leads to nothing."
                );
            }
        }

        if (MayLeave && ShownMarkers.Any(static marker => !LeadsOut(marker)))
        {
            throw new InvalidOperationException($"While the HUD says {Asked}, a marker leads back into the house.");
        }

        if (
            Counted.GenericGameEventVariant != GenericGameEventVariant.MaskUp
            && Markers is []
            && Carrier is null
            && !Crew.Exists(player => Ways(player).Any())
        )
        {
            throw new InvalidOperationException($"The HUD says {Asked}, and nobody can.");
        }
    }

    private IEnumerable<ObjectiveHudMarker> ShownMarkers =>
        All<ObjectiveHudMarker>().Where(static marker => marker._hudMarkerSpawner.Active);

    private List<Vector3> Markers =>
        [.. ShownMarkers.Select(static marker => marker.SceneObject.Parent!.Transform.Position)];

    private static bool LeadsOut(ObjectiveHudMarker marker) =>
        marker._hudMarkerSpawner._hudMarkerTemplate.Name == "EscapeMarker";

    private bool IsMarked(Interactable thing) => Markers.Exists(marker => IsBeside(thing, marker));

    /// <summary>Something there can be used, says what it needs, is at work, or waits for somebody to walk in.</summary>
    private bool IsAnswered(Vector3 marker) =>
        Things.Exists(thing =>
            IsBeside(thing, marker)
            && (
                Crew.Exists(player => Answers(thing, player, isAskedOnly: true))
                || IsAtWork(thing.SceneObject.Get<HackableComputer>())
            )
        )
        || All<LootItemConsumer>().Exists(zone => Contains(zone.SceneObject, marker))
        || All<TriggerOnTriggerEnter>().Exists(volume => IsWaiting(volume) && Contains(volume.SceneObject, marker));

    /// <summary>Until it opens what it is for, which is when its last sound has died away.</summary>
    private static bool IsAtWork(HackableComputer? machine) =>
        machine is { TotalHackTimeAfterModifiers: > 0 } && -machine.HackTimeRemaining < machine._endSeconds + 0.1f;

    private static bool IsBeside(Interactable thing, Vector3 marker) =>
        Vector3.Distance(thing.LookSpotForAI, marker) < MarkersReach;

    private static bool Contains(SceneObject volume, Vector3 point) =>
        Bounds.Around(volume.Transform.Position, volume.Require<BoxCollider>().Size).Contains(point);

    private static bool IsWaiting(TriggerOnTriggerEnter volume) => !volume._triggerBehaviour.HasGoneOff;

    /// <summary>Whatever the event's sender does not know is known only when it is sent.</summary>
    private static bool Meets(GenericGameEventInvoker publisher, GenericGameEventTracker counted)
    {
        var known = publisher._metaDataRoot?.GatherFuncs() ?? [];
        return Array.TrueForAll(
            counted.MetaDataConstraintsBlueprint.IntConstraintBlueprints ?? [],
            asked =>
                !known.TryGetValue(asked.MetaDataType, out var read)
                || MetaDataConstraints.Holds(read(), asked.Comparison, asked.ComparisonValue)
        );
    }

    private void Use(MatchPlayer player, Interactable thing)
    {
        var hand = HandOf(player);
        thing.OnInteractionFinish(hand, thing.Interactions.Index().First(each => CanDo(each.Item, hand)).Index);
    }

    /// <param name="isAskedOnly">It is enough if it says why not.</param>
    private bool Answers(Interactable thing, MatchPlayer player, bool isAskedOnly = false) =>
        thing is { EnabledLocal: true, CanBeAimedAt: true }
        && HandOf(player) is var hand
        && thing.Interactions.Any(each => isAskedOnly ? each.IsVisible(hand) : CanDo(each, hand))
        && (thing.SceneObject.Get<LootItem>() is null || IsOpen(thing.LookSpotForAI));

    private static bool CanDo(Interaction interaction, Interactor hand) =>
        interaction.IsVisible(hand) && interaction.CanStartVerifier.VerifyInteractionCanStart(hand, out _);

    /// <summary>A hand gets there from some side: neither glass nor a cage is in its way.</summary>
    private bool IsOpen(Vector3 point) =>
        Enumerable
            .Range(0, 8)
            .Select(static side => Vector3.Transform(new(0, 0.6f, 1), Quaternion.Euler(0, 45 * side)))
            .Any(side =>
                !_match.Host.Application.Physics.Linecast(point + side, point, LayerMaskCache.InteractorLayerMask)
            );

    private void Deliver(MatchPlayer player, LootItemConsumer zone)
    {
        Put(player, zone.Transform.Position);
        _match.Until(() => HandOf(player).LootInventory!.IsEmpty, seconds: 2);
        Put(player, _start);
        _match.Step(2);
    }

    private void Put(MatchPlayer player, Vector3 place) =>
        _match.Host.Sees(player).Require<CharacterMovement>()._kcc.SetPosition(place);

    /// <summary>Null if it never comes.</summary>
    private T? Await<T>(Func<T?> find)
        where T : class
    {
        var found = find();
        for (var waited = 0f; found is null && waited < Patience; waited++)
        {
            _match.Pass(1);
            found = find();
        }

        return found;
    }

    private Interactor HandOf(MatchPlayer player) => _match.Host.Sees(player).Require<Interactor>();

    private List<T> All<T>(bool includeInactive = false)
        where T : class => _match.Host.Application.Scenes.FindAll<T>(includeInactive);
}
