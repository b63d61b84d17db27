using Content.Baking;
using Content.Rigs;
using Content.Stats;
using Engine.Behaviours;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace Content.Simulation;

[Package("Characters")]
internal static class Police
{
    public static Entry<NetworkObject> Constable { get; } =
        new(() => PatrolOfficer(nameof(Constable), "Porter", Officers.Pistol));

    public static Entry<NetworkObject> Sergeant { get; } =
        new(() => PatrolOfficer(nameof(Sergeant), "Tinker", Officers.Patrol));

    /// <summary>Each carries the next of the riot squad's firearms.</summary>
    public static Entry<NetworkObject> RiotOfficer { get; } =
        new(() => Officer(nameof(RiotOfficer), loadout: null, Officers.Riot.Value, aimSpring: 500));

    public static PackagedTemplate[] Templates =>
        [
            PackagedTemplate.Of(Constable.Reference),
            PackagedTemplate.Of(Sergeant.Reference),
            PackagedTemplate.Of(RiotOfficer.Reference),
        ];

    private static NetworkObject PatrolOfficer(string name, string firearm, Entry<BehaviourTree> tree) =>
        Officer(name, NpcLoadouts.Carrying(nameof(PatrolOfficer), firearm), tree.Value, aimSpring: 350);

    private static NetworkObject Officer(string name, NPCLoadoutPreset? loadout, BehaviourTree tree, float aimSpring)
    {
        var officer = CharacterBody.Build(name);
        officer.Add(Difficulties.Modifier());
        officer.Add<Loadout>();
        Combat.Arm(officer);
        officer.Add<TeamMember>();
        Minds.AddTo(officer, tree, aimSpring);
        officer.Add<AiHitReactions>();

        // The ways that are for the police alone, locked doors among them.
        officer.Add(new AnimPlayerLinkTraverser { _nodeLinkTag = NodeLinkTags.AnimationLinkSwatOnly });
        officer.Add(new NpcSetPieceInitializer { _npcType = NpcType.Swat, _loadoutOverride = loadout });
        CharacterViews.AddTo(officer);

        // Only the tutorial sends them so far.
        officer.Add<TutorialSwatOutline>();
        return officer.Require<NetworkObject>();
    }
}
