/*
 * Compares what two games of one match hold at the same moment, the host's taken as the truth and
 * the guest's as what it has seen. Differences has Of(MatchPlayer) flatten each game into a
 * dictionary from a descriptive text to a value, then keeps the keys on which Agree finds the
 * values too far apart. The keys are built from network ids, names and type names, so a fact must
 * get the same key in both games or it counts as missing from one. Nothing here steps the match,
 * but both players must be in one, since their scopes and runners are read.
 */
using System.Globalization;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.UI.HUD;

namespace Support;

/// <summary>What each game of a match makes of what it has been sent: where things are, what can be done to them, who has what.</summary>
internal static class Facts
{
    /// <summary>
    /// Applies to every pair of floats, whatever they measure, and the bound itself already counts
    /// as a difference: 3.0 and 3.25 agree, 3.0 and 3.5 do not.
    /// </summary>
    private const float Near = 0.3f;

    /// <summary>Metres that somebody runs while a snapshot is on its way.</summary>
    private const float Stride = 1.5f;

    /// <summary>By fact, both values.</summary>
    public static Dictionary<string, (string Truth, string Seen)> Differences(MatchPlayer host, MatchPlayer guest)
    {
        // Both are read without a step in between, so what differs comes from the games and not
        // from time passing between the readings.
        var (truth, seen) = (Of(host), Of(guest));
        // The union also brings in keys that only one game has. A missing key is compared as null,
        // so it differs from any real value but agrees with a null one: no rounds on one side and
        // no such entry on the other is not reported.
        return truth
            .Keys.Union(seen.Keys)
            .Where(fact => !Agree(truth.GetValueOrDefault(fact), seen.GetValueOrDefault(fact)))
            .ToDictionary(fact => fact, fact => (Write(truth, fact), Write(seen, fact)));
    }

    /// <summary>
    /// The tolerances hold only if both values are of the same type, Vector3 or float. Everything
    /// else, such as ints, enums, texts and nulls, must be exactly equal, so the type that a fact
    /// is given decides how strictly it is compared.
    /// </summary>
    private static bool Agree(object? one, object? other) =>
        (one, other) switch
        {
            (Vector3 here, Vector3 there) => Vector3.Distance(here, there) < Stride,
            (float some, float more) => Math.Abs(some - more) < Near,
            _ => Equals(one, other),
        };

    /// <summary>
    /// Keeps apart a fact whose value is null ("nothing") and one that the game does not have at
    /// all ("no such thing"), which Agree treats alike. The invariant culture writes numbers the
    /// same on every machine.
    /// </summary>
    private static string Write(Dictionary<string, object?> facts, string fact) =>
        facts.TryGetValue(fact, out var value)
            ? string.Create(CultureInfo.InvariantCulture, $"{value ?? "nothing"}")
            : "no such thing";

    /// <summary>
    /// Facts are set through the indexer, so a key that comes up twice keeps its last value instead
    /// of throwing.
    /// </summary>
    private static Dictionary<string, object?> Of(MatchPlayer player)
    {
        Dictionary<string, object?> facts = [];
        foreach (var behaviour in player.All<NetworkBehaviour>())
        {
            // The keys below need the network id. A behaviour left out here in one game only shows
            // up as "no such thing" on that side.
            if (!behaviour.HasValidObject())
            {
                continue;
            }

            // Some names are given by the authority alone.
            var name = behaviour.SceneObject.Get<SideJobBehaviour>() is not null
                ? $"{behaviour.Object.Id}"
                : $"{behaviour.Object.Id} {behaviour.SceneObject.Name}";
            // Written again for each behaviour under the same id and name; the last one stands.
            facts[$"{name}, place"] = behaviour.Transform.Position;
            facts[$"{name}, presence"] = behaviour.SceneObject.IsActiveInHierarchy;
            foreach (var (fact, value) in Of(behaviour))
            {
                // The type name keeps apart equal labels on one object, such as the "weight" of a
                // LootInventory and that of a LootBag.
                facts[$"{name}, {behaviour.GetType().Name}: {fact}"] = value;
            }
        }

        foreach (var (cause, thing) in Switched(player))
        {
            // Things of the same name under one cause share a key, so only the last of them is
            // compared.
            facts[$"{cause.Object.Id} {cause.Name} #{thing.Name}, presence"] = thing.IsActive;
        }

        foreach (
            var markers in player
                .Application.Scenes.FindAll<ObjectiveHudMarker>()
                .GroupBy(static marker => marker.SceneObject.Parent?.Name)
        )
        {
            // A group whose markers are all off still gives 0, which differs from a group that the
            // other game lacks. Markers without a parent fall into one group with an empty name.
            facts[$"{markers.Key}, markers"] = markers.Count(static marker => marker._hudMarkerSpawner.Active);
        }

        // Without a current objective the description becomes an empty text and the amount null,
        // so two games that both have none agree.
        var asked = player.Scope.Resolve<LevelObjectiveDirector>().GetModel().CurrentLevelObjective.Value;
        facts["objective"] = $"{asked?.Description.Value}";
        facts["objective, so far"] = asked?.CurrentAmount.Value;
        return facts;
    }

    /// <summary>What comes and goes with the story, in an order that a latecomer is not told.</summary>
    private static IEnumerable<(SimulationBehaviour Cause, SceneObject Thing)> Switched(MatchPlayer player) =>
        [
            .. player.All<EnableOnNetworkValueChanged>().Select(static each => (each, each._objectToEnable)),
            .. player.All<DisableOnNetworkValueChanged>().Select(static each => (each, each._objectToDisable)),
            .. from part in player.All<ObjectiveSceneObject>()
            from thing in part._objectsToEnable.Concat(part._objectsToDisable)
            select ((SimulationBehaviour)part, thing),
            .. from moment in player.All<SwitchInTurnOnNetworkValueChanged>()
            from step in moment._steps
            from thing in (SceneObject?[])[step.Shown, step.Hidden]
            where thing is not null
            select ((SimulationBehaviour)moment, thing),
        ];

    /// <summary>
    /// The first arm that fits is the only one used, so a more derived type must stand above its
    /// base to get facts of its own. Types without an arm give none and are compared by place and
    /// presence alone. Several arms reduce a number to a yes or no, so that its exact value does
    /// not matter: a pane with health 5 here and 3 there is intact in both. Where a model is read
    /// beside the state, as with "jammed" and "shown as jammed", a display that lags behind is
    /// found too. Sorting the items of a pocket makes their order irrelevant.
    /// </summary>
    private static IEnumerable<(string Fact, object? Value)> Of(NetworkBehaviour behaviour) =>
        behaviour switch
        {
            Interactable thing =>
            [
                ("usable", thing.EnabledLocal),
                ("within reach", thing._hitboxRoot.Hitboxes.Length > 0 && thing.CanBeAimedAt),
                ("in use", thing.InteractionInProgress),
            ],
            Interactor hand =>
            [
                ("holds", hand.InteractionInProgress),
                (
                    "is full",
                    hand.IsProxy ? hand.InteractionInProgress : hand.CurrentlyProcessedInteractable is not null
                ),
            ],
            Door door => [("open", door.DoorOpenTime > 0), ("wide open", door.IsWideOpen)],
            Drill drill =>
            [
                ("jammed", drill.IsJammed),
                ("done", drill.IsFinished),
                ("left", drill.DrillTimeRemaining),
                ("machine", drill._drillObject.IsActive),
                ("shown as jammed", drill.GetModel().Jammed.Value),
            ],
            DrillPlacer spot => [("taken", spot.DrillPlaced)],
            HackableComputer screen =>
            [
                ("done", screen.IsFinished),
                ("begun", screen.TotalHackTimeAfterModifiers > 0),
                ("tool", screen._hackingToolObject.IsActive),
                ("login", screen._initialComputerDisplay.IsActive),
                ("mark", screen._hackIndicator.IsActive),
            ],
            CasingMode mask => [("unmasked", mask.CasingModeActiveLocal)],
            PlayerBleedOut fall => [("down", fall.BleedingOut), ("falls", fall.BleedOutCount)],
            ObjectiveOutline outline => [("outlined", outline.Enabled)],
            Findable item => [("found", item.Found)],
            GlobalHeistAlertness house => [("alerted", house.Alerted), ("loud", house.LoudMode)],
            PhaseManager police => [("phase", police.CurrentPhase), ("come", police.LoudModeStarted)],
            WirelessSet set => [("plays", set.IsPlaying)],
            SecurityCamera camera => [("sees", camera.Condition)],
            TriggerBehaviour trigger => [("has gone off", trigger.HasGoneOff)],
            Breakable pane => [("intact", pane.Health > 0)],
            LootInventory load =>
            [
                ("worth", load.CurrentCashValueInThousands),
                ("weight", load.CurrentEncumbrance),
                ("shown weight", load.GetModel().NormalizedEncumbrance.Value),
                ("secured", load.LootSecuredInThousands),
            ],
            LootBag bag => [("weight", bag.TotalEncumbrance), ("kinds", bag.LootItemLookup.Count)],
            LootStash stash => [("worth", stash.LootSecuredInThousands)],
            CashGrabSafe safe => [("worth", safe.TotalCashValueInThousands)],
            ObjectiveInventory pocket =>
            [
                ("items", string.Join(' ', pocket.ObjectiveItemLookup.Select(each => $"{each}").Order())),
                ("shown items", pocket.GetModel().ObjectiveItemEntries.Count),
            ],
            HitPoints vitals =>
            [
                ("health", vitals.HealthOffset),
                ("armour", vitals.ArmourOffset),
                ("dead", vitals.TimeOfDeath >= 0),
            ],
            Loadout arms =>
            [
                ("firearm", arms.EquippedFirearmIndex),
                ("rounds", $"{arms.AmmoInMagazine}/{arms.AmmoInInventory}"),
            ],
            CharacterStateMachine mind => [("state", mind.CurrentState)],
            TeamOwner member => [("team", member.Team.Id)],
            PlayFabDataBehaviour identity => [("name", identity.DisplayName), ("account", identity.EntityId)],
            MatchMode mode => [("state", mode.CurrentState)],
            MatchTimer clock =>
            [
                ("time", clock.CurrentTime),
                ("shown", clock.GetSimulationOutput().TimeRemainingInSeconds),
            ],
            _ => [],
        };
}
