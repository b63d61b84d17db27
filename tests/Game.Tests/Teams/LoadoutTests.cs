/*
 * Drives one spawned Loadout through fitting, spending, swapping and refitting, and separately
 * pins the MessagePack form of a loadout blueprint. In the first test the steps build on each
 * other: a shared model is changed, Wear turns it into a blueprint and lets the match run, and
 * Spend empties a magazine. Ammunition and equipped index therefore carry over from one step to
 * the next, and moving a step changes what the later ones expect.
 */
using System.Runtime.CompilerServices;
using Engine.Content;
using Engine.Scenes;
using MessagePack;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace Game.Tests.Teams;

public sealed class LoadoutTests
{
    [Fact]
    public void A_loadout_is_fitted_spent_swapped_and_handed_over_again()
    {
        using var match = new Proving();
        var template = Networked.Template("Carrier", new Loadout(), new StatRegistry(), new Follower());
        // The template has to be in Templates before Open, which hands the list to the host; only
        // then can the runner spawn it.
        match.Templates.Add(template.SceneObject.FinishEditing().Require<Loadout>());
        match.Open((3, 1));
        var (scope, loadout) = (match.Host.Scope, match.Host.Runner.Spawn(template)!);
        var (lookup, follower) = (scope.Resolve<AssetLookup>(), loadout.SceneObject.Require<Follower>());
        var drover = scope.Resolve<AssetCache<FirearmStatsAsset>>().GetAsset("Drover");
        var model = new LoadoutModel();
        // Wear reads this model anew on each call, so it is enough to change a field and call Wear
        // again.
        model.Copy(scope.Resolve<AILoadoutPresets>().AIPresets[0]);

        // An armour that is never found must not heal in every tick.
        model.BodyArmourLoadout.SkinId.Value = "Unheard";
        // Wear runs five ticks, so a lookup repeated in each of them would log more than the one
        // error allowed here.
        Wear();
        match
            .Host.Game.Frames.TakeErrors()
            .ShouldHaveSingleItem()
            .ShouldContain("Failed to get a valid NetworkBodyArmourBlueprint");
        (loadout.EquippedFirearmIndex, follower.Armours).ShouldBe(((sbyte)-1, 0));
        model.BodyArmourLoadout.SkinId.Value = "HarbourVest_Skin";
        loadout.Respawn();
        Wear();
        (loadout.AmmoInMagazine, loadout.AmmoInInventory, follower.Armours).ShouldBe((30, 150, 1));

        // Only the equipped firearm's magazine is emptied here, so the other one still holds
        // rounds and the loadout is not completely out.
        Spend();
        // The lowest int takes the reserves of both firearms. This shows after the swap, where
        // emptying one more magazine is enough to be completely out.
        loadout.RestoreOrRemoveAmmo(int.MinValue);
        loadout.IsCompletelyOutOfAmmo().ShouldBeFalse();
        loadout.IncrementFirearmIndex();
        Spend();
        match.Step();
        (loadout.IsCompletelyOutOfAmmo(), loadout.PercentAmmoFull).ShouldBe((true, 0));
        // The second entry is the active one because the firearm index has just been raised from 0
        // to 1.
        loadout.GetModel().AmmoModels.Select(ammo => ammo.IsActive.Value).ShouldBe([false, true]);
        loadout.GetPayload().ShouldBe(new("Tavrin", "HarbourVest", "Porter", "ShrapnelTin", "Tavrin_Mask"));
        // The refill stops at the full reserve of 150, however much is given, and goes to the
        // reserve alone: the first firearm's magazine stays at the 0 that Spend left.
        loadout.RestoreOrRemoveAmmo(int.MaxValue);
        loadout.NetworkAmmunitionStates[0].ShouldBe(new(0, 150));

        // A returning player brings the very loadout that his hero has, so no word changes.
        Wear();
        (loadout.EquippedFirearmIndex, loadout.PercentAmmoFull).ShouldBe(((sbyte)0, 1f));

        var kit = drover.AttachmentStats.ToList();
        var deep = kit.FindIndex(part => part.ShortId == "DeepMagazineStats");
        // Any other attachment of the same category will do, since the two then claim the same
        // slot.
        var rival = kit.FindIndex(part => part != kit[deep] && part.AttachmentCategory == kit[deep].AttachmentCategory);
        model.PrimaryFirearmLoadout.Level.Value = 4;
        // Bit n of the flags stands for the attachment at index n of AttachmentStats, so an
        // attachment at index 2 gives 1 << 2, which is 4.
        model.PrimaryFirearmLoadout.AttachmentEquipFlags.Value = new((ushort)(1 << deep));
        Wear();
        loadout.SceneObject.Require<StatRegistry>().TryGetFirearmStats(out var stats);
        stats.MaxDamage.ShouldBeGreaterThan(drover.FirearmStats.MaxDamage);
        loadout.AmmoInMagazine.ShouldBeGreaterThan(30);

        // With both bits set the slot is claimed twice, which must log one error and not one for
        // each tick of Wear.
        model.PrimaryFirearmLoadout.AttachmentEquipFlags.Value = new((ushort)((1 << deep) | (1 << rival)));
        Wear();
        match
            .Host.Game.Frames.TakeErrors()
            .ShouldHaveSingleItem()
            .ShouldContain("Weapon already has attachment in slot");

        // Every preset that the game ships names only items that exist; otherwise an error is logged.
        var presets = new HashSet<NPCLoadoutPreset>();
        scope.Resolve<AIRandomLoadoutPresetsAsset>().AddAllUniqueNpcLoadoutPresets(presets).ShouldBeTrue();
        foreach (
            var preset in presets
                .Select(preset => preset.LoadoutModel)
                .Concat(scope.Resolve<AILoadoutPresets>().AIPresets)
        )
        {
            // Wear captures the variable and not its first value, so assigning the preset here is
            // enough to have it worn.
            model = preset;
            Wear();
            loadout.GetPayload().Character.ShouldBe(preset.CharacterLoadout.CharacterId.Value);
        }

        // On four evenings a player meets four crews, none of which has anybody twice.
        Enumerable
            .Range(0, 4)
            .Select(seed =>
                string.Join(
                    ' ',
                    scope
                        .Resolve<AILoadoutPresets>()
                        .ForEvening(seed)
                        .Take(4)
                        .Select(bot => bot.CharacterLoadout.CharacterId.Value.Value)
                        .Distinct()
                )
            )
            .Distinct()
            .ShouldBe([
                "Tavrin Benvar Pemmer Ithel",
                "Oskel Ludrik Sarrow Quenby",
                "Tavrin Ludrik Pemmer Quenby",
                "Oskel Benvar Sarrow Ithel",
            ]);

        var bots = scope.Resolve<ILoadoutBlueprintProvider>();
        var turns = Enumerable
            .Range(0, 4)
            .Select(_ =>
                bots.GetRandomLoadoutBlueprint(isPvP: true).Result.CharacterLoadoutBlueprint.CharacterAssets.AssetGuid
            )
            .ToList();
        // IndexOf gives the place where a character first came up, so guids A, A, B, B become 0,
        // 0, 2, 2: each character is handed out twice running, and the second pair differs from
        // the first.
        turns.Select(turn => turns.IndexOf(turn)).ShouldBe([0, 0, 2, 2]);

        // The blueprint is only set here; the five ticks give the loadout time to resolve it
        // before anything is asserted.
        void Wear()
        {
            loadout.SetLoadoutBlueprint(model.ToLoadoutBlueprint(lookup));
            match.Step(5);
        }

        // Works on whichever firearm is equipped at the time of the call, and leaves the reserve
        // alone.
        void Spend()
        {
            using var ammunition = loadout.GetEquippedAmmoStateScope();
            ammunition.Element.AmmoInMagazine = 0;
        }
    }

    [Fact]
    public void A_party_members_loadout_has_its_stored_form_and_is_read_whether_longer_or_shorter()
    {
        // The numbers differ from each other, so two swapped fields would show in the JSON, and
        // 300 does not fit into one byte.
        var loadout = new NetworkLoadoutBlueprint(
            new(1, 2, 3, 4),
            new(5, 6, new(7), 8),
            new(9, 10, default, 0),
            new(11, 12, 13),
            new(300),
            new(15),
            new(16),
            new(17)
        );
        // The eighth part and the closing bracket are left out, so the same text can be completed
        // to a full, a longer or a shorter array.
        const string sevenParts = "[[1],[2],3,4],[[5],[6],[7],8],[[9],[10],[0],0],[[11],[12],13],[[300]],[[15]],[[16]]";

        MessagePackSerializer
            .ConvertToJson(
                MessagePackSerializer.Serialize(loadout, cancellationToken: TestContext.Current.CancellationToken),
                cancellationToken: TestContext.Current.CancellationToken
            )
            .ShouldBe($"[{sevenParts},[[17]]]");
        // A ninth element is skipped, and in the next line a missing eighth leaves the suit at its
        // default.
        Read($"[{sevenParts},[[17]],\"more\"]").ShouldBe(loadout);
        Read($"[{sevenParts}]").ShouldBe(loadout with { SuitBlueprint = default });
        Should
            .Throw<MessagePackSerializationException>(() => Read("[null]"))
            .InnerException!.Message.ShouldBe("typecode is null, struct not supported");
        (Unsafe.SizeOf<NetworkLoadoutBlueprint>(), new Loadout().Layout.Size).ShouldBe((88, 28));

        static NetworkLoadoutBlueprint Read(string json) =>
            MessagePackSerializer.Deserialize<NetworkLoadoutBlueprint>(
                MessagePackSerializer.ConvertFromJson(json),
                MessagePackOptions.SafeOptions
            );
    }

    private sealed class Follower : Component, IFollowLoadout
    {
        /// <summary>
        /// Counts the armours that were really resolved: it stays 0 after the unknown skin and
        /// becomes 1 after the known one.
        /// </summary>
        public int Armours { get; private set; }

        public void OnBodyArmourResolved() => Armours++;
    }
}
