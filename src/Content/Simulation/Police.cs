using Content.Animations;
using Content.Baking;
using Content.Rigs;
using Content.Stats;
using Engine.Behaviours;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace Content.Simulation;

[Package("Characters")]
internal static class Police
{
    /// <summary>Nearer ones would watch the crew's ceiling.</summary>
    private const float MetresOfPerimeter = 16;

    public static Entry<NetworkObject> Constable { get; } =
        new(() => Officer(nameof(Constable), Carrying("PatrolOfficer", "Porter"), Officers.Pistol, aimSpring: 500));

    public static Entry<NetworkObject> Sergeant { get; } =
        new(() => Officer(nameof(Sergeant), Carrying("PatrolOfficer", "Tinker"), Officers.Patrol, aimSpring: 260));

    /// <summary>Each carries the next of the riot squad's firearms.</summary>
    public static Entry<NetworkObject> RiotOfficer { get; } =
        new(() => WithTins(Officer(nameof(RiotOfficer), loadout: null, Officers.Riot, aimSpring: 350)));

    public static Entry<NetworkObject> SquadConstable { get; } =
        new(() =>
            InSquads(
                Officer(nameof(SquadConstable), Carrying("PatrolOfficer", "Porter"), Officers.Pistol, aimSpring: 500),
                tickets: 1
            )
        );

    public static Entry<NetworkObject> SquadOfficer { get; } =
        new(() =>
            InSquads(
                WithTins(
                    Officer(nameof(SquadOfficer), Carrying("PatrolOfficer", "Tinker"), Officers.Patrol, aimSpring: 260)
                ),
                tickets: 1
            )
        );

    public static Entry<NetworkObject> SquadRiotOfficer { get; } =
        new(() =>
            InSquads(
                WithTins(Officer(nameof(SquadRiotOfficer), loadout: null, Officers.Riot, aimSpring: 350)),
                tickets: 2
            )
        );

    public static Entry<NetworkObject> SquadPlateOfficer { get; } =
        new(() =>
            InSquads(
                Officer(nameof(SquadPlateOfficer), Carrying("PlateOfficer", "Drayman"), Officers.Plate, aimSpring: 250),
                tickets: 5
            )
        );

    public static Entry<NetworkObject> SquadMarksman { get; } =
        new(() =>
            InSquads(
                Officer(
                    nameof(SquadMarksman),
                    Carrying("RoofMarksman", "Lamplighter"),
                    Officers.Marksman,
                    aimSpring: 700,
                    Minds.LongRange.Value
                ),
                tickets: 3
            )
        );

    public static PackagedTemplate[] Templates =>
        [
            PackagedTemplate.Of(Constable.Reference),
            PackagedTemplate.Of(Sergeant.Reference),
            PackagedTemplate.Of(RiotOfficer.Reference),
            PackagedTemplate.Of(SquadConstable.Reference),
            PackagedTemplate.Of(SquadOfficer.Reference),
            PackagedTemplate.Of(SquadRiotOfficer.Reference),
            PackagedTemplate.Of(SquadPlateOfficer.Reference),
            PackagedTemplate.Of(SquadMarksman.Reference),
        ];

    private static NPCLoadoutPreset Carrying(string character, string firearm) =>
        NpcLoadouts.Carrying(character, firearm);

    private static NetworkObject Officer(
        string name,
        NPCLoadoutPreset? loadout,
        Entry<BehaviourTree> tree,
        float aimSpring,
        AiConfigAsset? manner = null
    )
    {
        var officer = CharacterBody.Build(name);
        officer.Add(Difficulties.Modifier());
        officer.Add<Loadout>();
        Combat.Arm(officer);
        officer.Add<TeamMember>();
        Minds.AddTo(officer, tree.Value, aimSpring, Senses.Eyes.Officer, manner);
        officer.Add<AiHitReactions>();

        // With which they free whom the crew has tied.
        officer.Add<Interactor>();

        // The ways that are for the police alone, locked doors among them.
        officer.Add(new AnimPlayerLinkTraverser { _nodeLinkTag = NodeLinkTags.AnimationLinkSwatOnly });
        officer.Add(new NpcSetPieceInitializer { _npcType = NpcType.Swat, _loadoutOverride = loadout });
        CharacterViews.AddTo(officer);

        // Only the tutorial sends them so far.
        officer.Add<TutorialSwatOutline>();
        return officer.Require<NetworkObject>();
    }

    /// <summary>He throws the tins that are in every officer's loadout.</summary>
    private static NetworkObject WithTins(NetworkObject officer)
    {
        Equipment.AddThrowable(officer.SceneObject);
        return officer;
    }

    /// <summary>One who is paid for, and who leaves when his squad does.</summary>
    private static NetworkObject InSquads(NetworkObject officer, int tickets)
    {
        officer.SceneObject.Add(new TicketCost { _ticketCost = tickets });
        var difficulty = officer.SceneObject.Require<DifficultyStatsModifier>();
        difficulty._firearmStatsModifiersAsset = Difficulties.SquadFirearms.Value;
        difficulty._firearmStrength = Difficulties.SquadStrength.Value;
        officer.SceneObject.Add<AnimOverridesConfig>();
        var states = officer.SceneObject.Require<CharacterStateMachine>();
        (states._startsInSpawningState, states._spawningDuration) = (true, Entrances.Seconds);
        var agent = officer.SceneObject.Require<AiAgent>();
        (agent._despawnable, agent._idealPerimeterCoverDistance) = (true, MetresOfPerimeter);
        return officer;
    }
}
