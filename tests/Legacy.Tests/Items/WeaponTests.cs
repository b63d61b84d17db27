/*
 * Covers weapons from their static tables to their use in an inventory. WeaponDefs maps ids to
 * sizes, types, classes and names. ItemFactory.Weapons makes a WeaponItem from an id, a level and
 * the fitted parts, which WeaponStorage and CharacterInventory then keep. Further tests read a
 * partly broken catalogue from Resources and fit a part at the workbench. Logged errors are part
 * of the expected result wherever input is bad or a weapon has no slot.
 */
using Engine.Content;
using Legacy.Arcade;
using Legacy.Characters;
using Legacy.Data;
using Legacy.Items;
using static Legacy.Items.WeaponDefs;

namespace Legacy.Tests.Items;

public sealed class WeaponTests : IDisposable
{
    private readonly TestApplication _test = new();

    public void Dispose() => _test.Dispose();

    [Fact]
    public void Every_weapon_has_its_place_in_the_tables()
    {
        // Counts how many weapons share each value, ordered by the value. A value that no weapon
        // has leaves no number, so a position in the text is not the enum value.
        static string Counts<T>(IReadOnlyDictionary<WeaponID, T> table) =>
            string.Join(
                ' ',
                table.GroupBy(entry => entry.Value).OrderBy(group => group.Key).Select(group => group.Count())
            );

        Counts(m_WeaponSizeMap).ShouldBe("1 16 35 1 3 1 18");
        Counts(m_WeaponTypeMap).ShouldBe("5 15 28 7 1 1 6 12");
        // These add up to 66, while the two tables above hold 75 entries each, so not every weapon
        // has a class.
        Counts(m_WeaponClass).ShouldBe("14 22 4 6 3 3 14");
        NewNameDictionary().Count.ShouldBe(59);
        DoSanityCheck();

        // Indices 0 to 75 must lead to an id and back. Outside that range the answer is Error for
        // an index and -1 for an id.
        Enumerable.Range(0, 76).ShouldAllBe(index => GetWeaponIndex(GetWeaponIDFromIndex(index)) == index);
        (GetWeaponIDFromIndex(76), GetWeaponIDFromIndex(-1), GetWeaponIndex((WeaponID)77)).ShouldBe(
            (WeaponID.Error, WeaponID.Error, -1)
        );
        Enum.GetValues<MaskDefs.MaskID>().Length.ShouldBe(48);
        Enum.GetValues<WeaponID>().Skip(1).Select(GetName).ShouldAllBe(name => !name.StartsWith('$'));
    }

    [Fact]
    public void The_first_favourite_of_a_character_stays_until_all_are_forgotten()
    {
        var (first, second) = (new PreferredWeaponInfo(), new PreferredWeaponInfo());
        // A preference is present before anything is added, so the table has to be cleared before
        // the order of adding can be tested.
        GetPreferredWeaponInfo(PlayerDefs.PlayerCharacter.Ithel)!.m_WeaponClass.ShouldBe(WeaponClass.SniperRifle);

        ClearPreferredWeapons();
        AddPreferredWeaponInfo(PlayerDefs.PlayerCharacter.Ithel, first);
        AddPreferredWeaponInfo(PlayerDefs.PlayerCharacter.Ithel, second);
        // The second entry for the same character is ignored and does not replace the first.
        GetPreferredWeaponInfo(PlayerDefs.PlayerCharacter.Ithel).ShouldBe(first);
    }

    [Fact]
    public void What_is_fitted_changes_the_numbers_and_comes_back_with_the_weapon()
    {
        var weapon = ItemFactory.Weapons.CreateWeapon(
            WeaponID.Larch,
            7,
            "magazine_long,barrel_heavy,silencer",
            "default"
        );
        // The same weapon and level without parts, so each difference comes from what is fitted.
        var bare = ItemFactory.Weapons.CreateWeapon(WeaponID.Larch, 7, "", "default");
        (
            weapon.MagazineCapacity - bare.MagazineCapacity,
            weapon.AmmoCount - bare.AmmoCount,
            weapon.HasSilencer
        ).ShouldBe((10, 0, true));
        // The factors of the parts multiply, 1.15 * 0.95 = 1.0925. The longer magazine adds 10 to
        // the capacity, but the extra rounds are not loaded.
        weapon.DamageMax.ShouldBe(bare.DamageMax * 1.15f * 0.95f, 1e-3);

        weapon.InstanceId = "w1";
        var storage = new WeaponStorage();
        storage.StoreItem(weapon);
        var holder = new DataNode("save");
        storage.Serialize(holder);
        var json = DataNodeJson.ToJson(holder);
        // Only the names of the parts are saved, not the numbers they change. Capacity and damage
        // must therefore be worked out again on reading, which the comparison below checks.
        json.ShouldBe(
            """{"save":{"WeaponStorage":[{"GUID":"Larch","InstanceId":"w1","Level":"7","Barrel":"barrel_heavy","BarrelExt":"silencer","Magazine":"magazine_long"}]}}"""
        );

        storage.Deserialize(DataNodeJson.FromJson(json)!);
        var read = storage.GetWeapon(WeaponID.Larch).ShouldNotBeNull();
        (read.Level, read.InstanceId, read.MagazineCapacity, read.DamageMax).ShouldBe(
            (7, "w1", weapon.MagazineCapacity, weapon.DamageMax)
        );
        // The order is barrel, extension, magazine, whatever the order in the text the weapon was
        // made from.
        read.GetModelNameList().ShouldBe(["HeavyBarrel", "Silencer", "LongMagazine"]);
    }

    /// <summary>
    /// Each case starts with 3 of 12 rounds loaded. Larch takes the missing 9 from its reserve, 20
    /// - 9 = 11, or with only 5 left loads those and ends at 3 + 5 = 8. Sparrow fills up and keeps
    /// its 20.
    /// </summary>
    [Theory]
    [InlineData(WeaponID.Sparrow, 20, 12, 20)]
    [InlineData(WeaponID.Larch, 20, 12, 11)]
    [InlineData(WeaponID.Larch, 5, 8, 0)]
    public void Only_small_weapons_reload_for_nothing(WeaponID id, int reserve, int rounds, int left)
    {
        var weapon = ItemFactory.Weapons.CreateWeapon(id, 1, null, null);
        (weapon.MagazineCapacity, weapon.AmmoCount, weapon.TotalAmmoCount) = (12, 3, reserve);
        weapon.ReloadWeapon(0);
        (weapon.AmmoCount, weapon.TotalAmmoCount).ShouldBe((rounds, left));
    }

    [Fact]
    public void Endless_ammunition_gives_the_old_reserve_back()
    {
        var weapon = ItemFactory.Weapons.CreateWeapon(WeaponID.Larch, 1, null, null);
        weapon.TotalAmmoCount = 40;
        // Removing what was never set must leave the reserve at 40.
        weapon.RemoveInfiniteAmmo();
        weapon.SetInfiniteAmmo();
        // The second call must not remember the endless reserve as the old one, or 40 could not
        // come back below.
        weapon.SetInfiniteAmmo();
        weapon.AmmoCount = 0;
        weapon.ReloadWeapon(0);
        // 32767 is the largest short. Reloading an empty magazine does not lower it.
        weapon.TotalAmmoCount.ShouldBe(32767);

        weapon.RemoveInfiniteAmmo();
        weapon.TotalAmmoCount.ShouldBe(40);
        // A reserve above the limit is cut to MaxAmmo.
        weapon.TotalAmmoCount = 100000;
        weapon.TotalAmmoCount.ShouldBe(weapon.MaxAmmo);
    }

    [Fact]
    public void A_weapon_without_a_slot_is_not_lost()
    {
        var inventory = new CharacterInventory();
        var (first, second) = (Bare(WeaponID.Larch), Bare(WeaponID.Rowan));
        inventory.AddWeapon(first, forcePickup: true);
        inventory.AddWeapon(second, forcePickup: false);
        // Both weapons belong in the Big slot. The replaced one is no longer equipped but can
        // still be found in the inventory.
        inventory.ReplaceWeapon(second);
        inventory.GetWeaponSlot(WeaponDefs.WeaponSlot.Big)!.Weapon.ShouldBe(second);
        (
            inventory.GetWeapon(WeaponID.Larch, onlyEquipped: true),
            inventory.GetWeapon(WeaponID.Larch, onlyEquipped: false)
        ).ShouldBe((null, first));

        // Heal gets a minimal description so that it can be created at all. It fits no slot, so
        // replacing logs an error, yet the weapon stays in storage.
        ItemFactory.Weapons.AddWeaponPrototype("Heal", """{"Pellets":1}""");
        var device = Bare(WeaponID.Heal);
        inventory.AddWeapon(device, forcePickup: false);
        inventory.ReplaceWeapon(device);
        inventory.m_WeaponStorage.GetWeapon(WeaponID.Heal).ShouldBe(device);
        _test.TakeErrors().ShouldBe(["Wrong slot for weapon Heal"]);
    }

    [Fact]
    public void A_damaged_catalogue_keeps_what_can_be_read()
    {
        // CustomData is JSON text inside a JSON string. Of the five entries only Rowan and Larch
        // survive: the second Rowan is reported as a duplicate, "odd" is identified by the
        // WeaponID in its data, "ghost" names no weapon and the last one is cut short. Both
        // resources are added before this test first asks ItemFactory for anything.
        Resources.Current.Add(
            "Inventory/Weapons",
            new TextAsset(
                """
                { "Catalog": [
                  { "ItemId": "Rowan", "CustomData": "{\"DamageMax\":\"9\"}" },
                  { "ItemId": "Rowan", "CustomData": "null" },
                  { "ItemId": "odd", "CustomData": "{\"WeaponID\":\"Larch\",\"CustomUpgrades\":[{\"Guid\":\"a\"},{\"Guid\":\"a\"}]}" },
                  { "ItemId": "ghost", "CustomData": "{\"Name\":\"\",\"RPM\":1}" },
                  { "CustomData": "{" } ] }
                """
            )
        );
        Resources.Current.Add("Inventory/Armors", new TextAsset("""{ "Armours": [], "Version": 1 }"""));

        // The entry gives only the damage. Pellets and spread are filled in with defaults that
        // depend on the weapon, as Elder, which is not listed, gets 1 pellet and not 4.
        var rowan = ItemFactory.Weapons.GetWeaponDescription(WeaponID.Rowan);
        (rowan.m_DamageMax, rowan.m_Pellets, rowan.m_Spread, rowan.Guid).ShouldBe((9f, (short)4, 3f, "Rowan"));
        // Two upgrades with the same Guid are kept as one.
        ItemFactory.Weapons.GetWeaponDescription(WeaponID.Larch).m_CustomUpgradeNames.Keys.ShouldBe(["a"]);
        ItemFactory.Weapons.WeaponItems.Count.ShouldBe(2);
        ItemFactory.Weapons.GetWeaponDescription(WeaponID.Elder).m_Pellets.ShouldBe((short)1);
        // The list is named "Armours", which is not recognized, so no armour is loaded.
        ItemFactory.Armors.ArmorItems.ShouldBeEmpty();
        ItemFactory.DeserializeItem("nothing", null, null).ShouldBeNull();
        var errors = _test.TakeErrors();
        errors.ShouldContain("Possibly duplicated item GUID Rowan");
        errors.ShouldContain("Cannot parse weapon id from ghost");
        errors.ShouldContain("Customdata json creation failed");
        errors.ShouldContain("Item description load FAILED");
        errors[^1].ShouldBe("Cannot deserialize item, unknown guid type nothing");
    }

    [Fact]
    public void The_workbench_shows_what_each_piece_does()
    {
        var corner = _test.Application.Scenes.Active.Add(Corner.Of(Workbench.WeaponBench).Build());
        _test.Step();
        // The second sign found in the corner is the one that shows the numbers, so the order of
        // the signs matters here.
        var (bench, numbers) = (corner.Require<Workbench>(), corner.GetAllInChildren<Sign>()[1]);
        var before = numbers.Text;
        // The model of the magazine is hidden until a part is fitted.
        corner.Find("Magazine")!.IsActive.ShouldBeFalse();

        bench.Fit("magazine_long");
        numbers.Text.ShouldNotBe(before);
        corner.Find("Magazine")!.IsActive.ShouldBeTrue();
        _test.Log.Where(line => line.Message.StartsWith("Localized")).ShouldBeEmpty();
    }

    private static WeaponItem Bare(WeaponID id) => ItemFactory.Weapons.CreateWeapon(id, 1, null, null);
}
