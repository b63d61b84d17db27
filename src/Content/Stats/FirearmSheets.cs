/*
 * Turns every firearm item in Gear into a stats asset by joining its two rows of the table with
 * what the item itself says. Build finds the rows by the item's id, StatsOf works out the stats
 * from them, and Levels lays out the gains. The sentry gun takes the same path as the Tinker and
 * then overrides part of the result. A new firearm needs one row in Firings and one in Carryings,
 * both named exactly as its id.
 */
using BackendData;
using Content.Baking;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using RadazUvodarIderezi.Shared.Inventory;
using static Content.Stats.FirearmChanges;
using static Content.Stats.FirearmTable;

namespace Content.Stats;

/// <summary>The stats of every firearm: its rows of the <see cref="FirearmTable"/>, and what all have in common.</summary>
[Package("Stats")]
internal static class FirearmSheets
{
    /// <summary>
    /// The row's index is added to this, so the Drover has seed 1000 and the Piper, at index 17,
    /// has 1017. Another number here would change every recoil pattern.
    /// </summary>
    private const uint FirstSeed = 1000;

    /// <summary>Those that can be bought, and the one that stands on a tripod.</summary>
    public static IReadOnlyDictionary<string, Entry<FirearmStatsAsset>> All { get; } =
        Shelf
            .Of(Gear.All.OfType<FirearmInventoryConfig>(), Build)
            .Concat(Shelf.Named(["SentryGun"], _ => SentryGun()))
            .ToDictionary();

    private static FirearmStatsAsset Build(FirearmInventoryConfig item)
    {
        // Index comes before the search, so the number is the place in the whole table. Single
        // throws if the id has no row or more than one. Only the order of Firings matters, as
        // Carryings is searched by name alone.
        var (index, firing) = Firings.Index().Single(row => row.Item.Name == item.Id);
        var carrying = Carryings.Single(row => row.Name == item.Id);
        return new()
        {
            _firearmStats = StatsOf(firing, carrying) with
            {
                RandomSeed = FirstSeed + (uint)index,
                Category = item.Category,
                InventoryRarity = item.Rarity,
                MinimumDistrict = item.MinimumDistrict,
            },
            _attachmentsStats = [.. Attachments.KitOf(item).Select(part => AttachmentSheets.All[part.Id.Value!].Value)],
            _firearmStatsPerLevel = new() { _levelStats = Levels(carrying.Mastery) },
        };
    }

    /// <summary>A submachine gun that never tires: it does not sway, hardly climbs, and has a long belt.</summary>
    private static FirearmStatsAsset SentryGun()
    {
        // Calling Build gives a separate asset, of which only the firearm stats are kept. Changes
        // to the Tinker's rows still reach the sentry gun wherever nothing below overrides them,
        // as with its falloff and headshot multiplier.
        var gun = Build(Gear.All.OfType<FirearmInventoryConfig>().Single(item => item.Id == "Tinker"))._firearmStats;
        // The empty level table means that it gains nothing by level. Its upward kick runs from
        // 0.6 * 0.75 * 3.9 = 1.755 to 0.6 * 1.25 * 3.9 = 2.925.
        return new()
        {
            _firearmStats = gun with
            {
                MaxDamage = 12,
                MinDamage = 7,
                FireCooldownDuration = 0.12f,
                BulletSpread = 1.1f,
                MagazineSize = 120,
                BaseMagazineSize = 120,
                InventorySize = -1,
                ReloadDuration = 2.5f,
                PitchSwayAmplitude = 0,
                YawSwayAmplitude = 0,
                MinKickVelocity = 0.6f * gun.MinKickVelocity,
                MaxKickVelocity = 0.6f * gun.MaxKickVelocity,
                InventoryRarity = InventoryRarity.Unavailable,
            },
            _firearmStatsPerLevel = new() { _levelStats = [] },
        };
    }

    /// <summary>
    /// Less is better for reload, spread, kick and draw, so their gains are negative. Level 9 joins
    /// the firearm's own mastery to the damage: for the Drover that makes three modifiers, two for
    /// damage and one for rounds.
    /// </summary>
    private static LevelStats<FirearmStats>[] Levels(Change<FirearmStats> mastery) =>
        Change<FirearmStats>.ByLevel(level =>
            level switch
            {
                1 => Reload(-0.04f),
                2 => Spread(-0.05f),
                3 => Damage(0.03f),
                4 => Reserve(0.15f),
                5 => Kick(-0.06f),
                6 => Draw(-0.15f),
                7 => Reach(0.06f),
                8 => Reload(-0.05f),
                9 => Damage(0.03f) + mastery,
                _ => null,
            }
        );

    private static FirearmStats StatsOf(Firing firing, Carrying carrying)
    {
        // Auto is a marker, not a count to be fired in full: such a firearm may stop after one
        // shot, while the Weaver's 3 is both its least and its most.
        var (isAutomatic, kick) = (firing.Burst == Auto, carrying.Kick);
        // A firearm that fires single shots waits out the pause after each one, so the Verger
        // takes 0.9 + 0.4 = 1.3 seconds. The square of this divides the control acceleration
        // below, so it must not be zero: the Verger gets about 0.11, the Drover about 19.9.
        var secondsPerShot = firing.Cycle + (firing.Burst == 1 ? firing.Pause : 0);
        // Dividing by the sway cancels it when aiming: 0.5 * 0.24 and 1 * 0.12 both leave 0.12. A
        // row's sway must therefore not be zero.
        return new()
        {
            MaxDamage = firing.Damage.Near,
            MinDamage = firing.Damage.Far,
            DamageFalloffStartRange = firing.Falloff.From,
            DamageFalloffEndRange = firing.Falloff.To,
            HeadshotDamageMultiplier = firing.Head,
            BulletsPerShot = firing.Bullets,
            MinBurstCount = isAutomatic ? (byte)1 : firing.Burst,
            MaxBurstCount = firing.Burst,
            FireCooldownDuration = firing.Cycle,
            ReFireCooldownDuration = firing.Pause,
            NoiseLevel = firing.Noise,

            MagazineSize = carrying.Rounds.Magazine,
            BaseMagazineSize = carrying.Rounds.Magazine,
            InventorySize = carrying.Rounds.Reserve,
            SingleRoundReload = carrying.LoadsSingly,
            ReloadDuration = carrying.Reload,
            ReloadEnterDuration = carrying.LoadsSingly ? 0.35f : 0.1f,
            ReloadExitDuration = carrying.LoadsSingly ? 0.3f : 0.1f,
            ReloadCancelDuration = 0.15f,
            ReloadCompletePercentage = 0.85f,
            TacticalReloadCompletePercentage = 0.7f,
            EquipDuration = carrying.Draw,
            UnequipDuration = 0.7f * carrying.Draw,

            BulletSpread = carrying.Spread,
            PitchSwayFrequency = 1.1f,
            PitchSwayAmplitude = 0.75f * carrying.Sway,
            YawSwayFrequency = 0.7f,
            YawSwayAmplitude = carrying.Sway,
            ADSSwayAmplitudeMultiplier = 0.12f / carrying.Sway,
            MainCameraADSZoomMultiplier = carrying.Zoom,
            ADSFlatness = 1.3f,
            ADSSizeOnScreen = 1,

            MinKickVelocity = new(-0.75f * kick.Up, -kick.Aside),
            MaxKickVelocity = new(-1.25f * kick.Up, kick.Aside),
            MaxKickMultiplier = 1,
            MaxKickVelocityBurstIndex = 8,
            VelocityMultiplier = 0.2f,
            // The pull back to rest acts once for each shot: if a slow firearm had a strong one, it would swing ever further.
            ControlAccelerationMultiplier = 0.18f / (secondsPerShot * secondsPerShot),
            MaxControlAcceleration = 90,
            ReturnToZeroDuration = isAutomatic ? 0.35f : Math.Max(0.06f, firing.Pause),
            RecoilSpeed = 0.06f,

            MinKickVisualVelocityRotation = -12,
            MaxKickVisualVelocityRotation = 12,
            MinKickVisualVelocity = 8,
            MaxKickVisualVelocity = 16,
            VisualMuzzleVelocity = 125,
            FirearmSplineInterpolationBlend = 0.8f,
            CameraSplineInterpolationBlend = 0.1f,
        };
    }
}
