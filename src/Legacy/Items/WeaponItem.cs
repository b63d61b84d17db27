/*
 * Holds the working numbers of one owned weapon and the upgrades in its slots. RecalcData copies
 * the numbers from the description and then lets Apply change them for each fitted upgrade. Both
 * SetUpgrade overloads change just the slots, so the numbers lag behind until RecalcData runs;
 * SetUpgrades and the two Deserialize methods run it themselves. Serialize writes the level and
 * the GUIDs of the upgrades, not the derived numbers, which are worked out again after loading.
 */
using Engine;
using Legacy.Data;

namespace Legacy.Items;

/// <summary>A weapon that somebody owns, with what is fitted to it.</summary>
public sealed partial class WeaponItem : Item
{
    /// <summary>
    /// Serves as array length and loop bound, so valid slots are numbered from 0 to one below
    /// MaxValidCount.
    /// </summary>
    private const int Slots = (int)WeaponUpgradeSlot.MaxValidCount;

    /// <summary>
    /// Indexed by the number of the slot; null means that nothing is fitted there.
    /// </summary>
    private readonly WeaponUpgradeDescription?[] m_Upgrades = new WeaponUpgradeDescription?[Slots];

    public WeaponItem(WeaponItemDescription? inDescription, short inLevel, string? inInstanceId, string? inSkinID)
        : base(inDescription, inInstanceId)
    {
        // Must come before the ammunition is set: it fills in MagazineCapacity and MaxAmmo, and
        // the setter of TotalAmmoCount clamps to MaxAmmo. Without a weapon description both stay
        // 0, and the weapon starts with no rounds.
        RecalcData();
        AmmoCount = MagazineCapacity;
        TotalAmmoCount = MaxAmmo;
        (SkinID, Level) = (inSkinID, inLevel);
    }

    /// <summary>
    /// This and the properties down to PersistentFire, apart from Level, are set anew by RecalcData
    /// whenever there is a description, so a value assigned from outside lasts until the next call.
    /// </summary>
    public WeaponDefs.WeaponID WeaponID { get; set; }
    public WeaponDefs.WeaponSlot Category { get; set; }
    public AmmoBaseType AmmoType { get; set; }
    public int Level { get; set; }
    public float DamageMin { get; set; }
    public float DamageMax { get; set; }
    public float DamageIncreasePerLevel { get; set; }
    public float FalloffMin { get; set; }
    public float FalloffMax { get; set; }
    public short MagazineCapacity { get; set; }
    public short MaxAmmo { get; set; }
    public float ZoomModifier { get; set; }
    public float WeaponStabilizationModifier { get; set; }
    public float AimStabilizationModifier { get; set; }
    public float AccuracyModifier { get; set; }
    public float RoundsPerMinute { get; set; }
    public short Pellets { get; set; }
    public float ReloadTime { get; set; }
    public float HeadshotMult { get; set; }
    public float Spread { get; set; }
    public float SpreadIncrease { get; set; }
    public float KnockBack { get; set; }
    public float StaminaConsumptionMultiplier { get; set; }
    public bool HasSilencer { get; set; }
    public bool BodyExploder { get; set; }
    public bool PersistentFire { get; set; }
    public string? SkinID { get; set; }

    /// <summary>For whoever works out the damage.</summary>
    public float m_PreferredWeaponDamageMultiplier { get; set; } = 1;

    /// <summary>
    /// Null if there is no description or it is of another kind. RecalcData then leaves the numbers
    /// as they are, and FillModelNameList finds no models.
    /// </summary>
    public WeaponItemDescription? WeaponDescription => Description as WeaponItemDescription;

    /// <summary>Works the numbers out anew, from the description and all that is fitted.</summary>
    public void RecalcData()
    {
        // Starting from the description each time keeps upgrades from piling up. With an accuracy
        // of 0.6 and an upgrade of 1.5 the result is 0.9, however often this runs. The rounds
        // already loaded are not touched, even if the magazine changes its size.
        if (WeaponDescription is not { } description)
        {
            return;
        }

        (WeaponID, Category, AmmoType) = (description.m_ID, description.m_Category, description.m_AmmoType);
        (MagazineCapacity, MaxAmmo) = (description.m_MagazineCapacity, description.m_MaxAmmoCapacity);
        (AccuracyModifier, ZoomModifier) = (description.m_AccuracyMultiplier, description.m_ZoomModifier);
        (Pellets, DamageMax, DamageMin) = (description.m_Pellets, description.m_DamageMax, description.m_DamageMin);
        (FalloffMin, FalloffMax) = (description.m_FalloffMin, description.m_FalloffMax);
        (RoundsPerMinute, ReloadTime) = (description.m_RPM, description.m_ReloadTime);
        (HeadshotMult, DamageIncreasePerLevel) = (description.m_HeadshotMult, description.m_DamageIncreasePerLevel);
        (WeaponStabilizationModifier, AimStabilizationModifier) = (
            description.m_WeaponStabilizer,
            description.m_AimStabilizer
        );
        (KnockBack, StaminaConsumptionMultiplier) = (description.m_Knockback, description.m_StaminaMod);
        (Spread, SpreadIncrease) = (description.m_Spread, description.m_SpreadIncrease);
        // The description has no such flags, so they are cleared here; otherwise HasSilencer would
        // stay true after the silencer was taken off.
        HasSilencer = BodyExploder = PersistentFire = false;
        foreach (var upgrade in m_Upgrades)
        {
            foreach (var (effect, value) in upgrade?.m_UpgradeValues ?? [])
            {
                Apply(effect, value);
            }
        }
    }

    /// <summary>
    /// Gives null both for an empty slot and for a slot out of range; just the second is logged.
    /// </summary>
    public WeaponUpgradeDescription? GetWeaponUpgrade(WeaponUpgradeSlot slot)
    {
        if (slot is >= 0 and < WeaponUpgradeSlot.MaxValidCount)
        {
            return m_Upgrades[(int)slot];
        }

        Application.Current.Log.Error("Wrong weapon upgrade index!");
        return null;
    }

    /// <summary>
    /// Fits an upgrade into a slot, or empties it. The numbers follow with <see cref="RecalcData"/>, whatever the last
    /// argument says.
    /// </summary>
    public void SetUpgrade(WeaponUpgradeSlot inSlot, string? inUpgradeGuid, bool inRecalcValue = false) =>
        m_Upgrades[(int)inSlot] = string.IsNullOrEmpty(inUpgradeGuid)
            ? null
            : ItemFactory.Weapons.GetWeaponUpgradeDescription(inUpgradeGuid);

    /// <summary>Fits an upgrade into the slot that it is made for.</summary>
    public void SetUpgrade(string inUpgradeGuid, bool inRecalcValue = false)
    {
        // If no description is found for the GUID, the slots stay as they were.
        if (ItemFactory.Weapons.GetWeaponUpgradeDescription(inUpgradeGuid) is not { } upgrade)
        {
            return;
        }

        // The slot comes from the upgrade's own data and may still be Undefined, so it is checked
        // before it serves as an index. Whatever was in the slot is replaced.
        if (upgrade.m_Slot is >= 0 and < WeaponUpgradeSlot.MaxValidCount)
        {
            m_Upgrades[(int)upgrade.m_Slot] = upgrade;
        }
        else
        {
            Application.Current.Log.Error($"The weapon upgrade {inUpgradeGuid} fits into no slot");
        }
    }

    /// <summary>Fits several, whose GUIDs are parted by commas.</summary>
    public void SetUpgrades(string? inUpgrades)
    {
        if (!string.IsNullOrEmpty(inUpgrades))
        {
            // Goes from left to right, so of two upgrades for the same slot the later one stays.
            // Slots that the list does not mention keep what they have, and one RecalcData
            // afterwards covers the whole list.
            Array.ForEach(inUpgrades.Split(','), guid => SetUpgrade(guid));
            RecalcData();
        }
    }

    public void OnSelectedWeapon() { }

    public void OnDeselectedWeapon() { }

    /// <summary>The models of all that is fitted.</summary>
    public List<string> GetModelNameList()
    {
        List<string> names = [];
        FillModelNameList(names);
        return names;
    }

    public void FillModelNameList(List<string> inList)
    {
        // The caller's list is emptied first, so it can be used again and again without old names
        // staying in it.
        inList.Clear();
        // A name that this weapon sets for an upgrade goes before the upgrade's own model. If that
        // name is null or empty, the upgrade adds no model at all.
        foreach (var upgrade in m_Upgrades)
        {
            if (
                upgrade is not null
                && WeaponDescription?.GetUpgradeName(upgrade.Guid, upgrade.m_ModelName) is { Length: > 0 } name
            )
            {
                inList.Add(name);
            }
        }
    }

    public override DataNode Serialize()
    {
        var node = base.Serialize();
        node.AddInt("Level", Level);
        for (var slot = 0; slot < Slots; slot++)
        {
            if (m_Upgrades[slot] is { } upgrade)
            {
                // The key is the name of the slot, and Fit looks for the same text. Renaming a
                // member of WeaponUpgradeSlot would therefore lose upgrades saved under the old
                // name.
                node.AddString($"{(WeaponUpgradeSlot)slot}", upgrade.Guid);
            }
        }

        return node;
    }

    /// <summary>
    /// Data without a level gives 1. The overload that takes a dictionary does not set Level
    /// itself.
    /// </summary>
    public override void Deserialize(DataNode inNode)
    {
        base.Deserialize(inNode);
        Level = inNode.FindIntValue("Level", 1);
        Fit(inNode.FindValue);
    }

    public override void Deserialize(string? inInstanceId, Dictionary<string, string>? inCustomData)
    {
        base.Deserialize(inInstanceId, inCustomData);
        // A null dictionary gives null for each slot, which empties them all.
        Fit(slot => inCustomData?.GetValueOrDefault(slot));
    }

    /// <summary>
    /// Goes through each valid slot, not just those in the data. Serialize leaves out empty slots,
    /// so a missing GUID has to clear whatever was fitted before.
    /// </summary>
    private void Fit(Func<string, string?> guidOf)
    {
        for (var slot = (WeaponUpgradeSlot)0; slot < WeaponUpgradeSlot.MaxValidCount; slot++)
        {
            SetUpgrade(slot, guidOf(slot.ToString()));
        }

        RecalcData();
    }

    private void Apply(WeaponUpgradeEffect effect, float value)
    {
        switch (effect)
        {
            case WeaponUpgradeEffect.None:
                break;
            case WeaponUpgradeEffect.Accuracy:
                AccuracyModifier *= value;
                break;
            case WeaponUpgradeEffect.Damage:
                (DamageMin, DamageMax) = (DamageMin * value, DamageMax * value);
                break;
            case WeaponUpgradeEffect.Magazine:
                // The cast cuts off the fraction before adding: 30 rounds with a value of 5.9 make
                // 35. Unlike accuracy and damage, the magazine grows by a sum and not by a factor.
                MagazineCapacity += (short)value;
                break;
            case WeaponUpgradeEffect.RateOfFire or WeaponUpgradeEffect.ReloadSpeed:
                RoundsPerMinute *= value;
                break;
            case WeaponUpgradeEffect.Silencer:
                HasSilencer = true;
                break;
            // A new effect needs a case of its own, or RecalcData throws as soon as an upgrade
            // with it is fitted.
            default:
                throw new ArgumentOutOfRangeException(nameof(effect), effect, "No upgrade does that.");
        }
    }
}
