using BackendData;
using Content.Baking;
using Content.Ui;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using static Content.Stats.CharacterChanges;
using static Content.Stats.FirearmChanges;
using static Content.Stats.HitPointChanges;

namespace Content.Stats;

/// <summary>A tree for each trade. The order of branches and skills is that of their bits in saved loadouts.</summary>
[Package("Stats")]
internal static class SkillTrees
{
    // csharpier-ignore
    private static readonly Branch[] Branches =
    [
        new("Enforcer", "GATEKEEPER", Of("ThickCoat", ArmourPoints(8)), Of("SecondBreath", ArmourDelay(-0.05f)),
            Of("BroadShoulders", Health(0.03f)), Of("LastToLeave", DownedHealth(0.15f))),
        new("Enforcer", "STOREMAN", Of("DeepPockets", Reserve(0.06f)), Of("SureHands", Reload(-0.03f)),
            Of("StiffWrist", Kick(-0.03f)), Of("GoodSupply", Reload(-0.04f))),
        new("Enforcer", "DOORSTEP", Of("FirstIn", Draw(-0.08f)), Of("LeanIn", Spread(-0.03f)),
            Of("NoQueue", SprintRecovery(-0.1f)), Of("HeavyTread", Forward(0.015f))),

        new("Ghost", "UNSEEN", Of("GreyMan", Unnoticed(0.05f)), Of("FeltSoles", Footsteps(-0.08f)),
            Of("SoftLanding", Landings(-0.15f)), Of("Wallpaper", Unnoticed(0.07f))),
        new("Ghost", "QUICKSTEP", Of("LightFeet", Forward(0.01f)), Of("Duck", CrouchTime(-0.1f)),
            Of("Sidestep", Sideways(0.02f)), Of("Gone", SprintRecovery(-0.15f))),
        new("Ghost", "NEEDLEWORK", Of("FineThread", Spread(-0.03f)), Of("OneStitch", HeadshotShare(0.02f)),
            Of("EvenPulse", Sway(-0.08f)), Of("TailorsEye", HeadshotShare(0.03f))),

        new("Mastermind", "HOSPITAL", Of("WarmSoup", HealthRate(0.08f)), Of("OnYourFeet", HealthDelay(-0.05f)),
            Of("HouseRules", Bleeding(-0.05f)), Of("FullPlate", Health(0.03f))),
        new("Mastermind", "CONDUCTOR", Of("Upbeat", Reload(-0.03f)), Of("Tempo", AimTime(-0.06f)),
            Of("Crescendo", Climb(-0.02f)), Of("Encore", Reserve(0.1f))),
        new("Mastermind", "BOOKKEEPER", Of("Audit", Unnoticed(0.04f)), Of("Margins", Reach(0.03f)),
            Of("ReserveFund", ArmourPoints(8)), Of("BalancedBooks", ArmourRate(0.06f))),

        new("Technician", "WORKSHOP", Of("OiledParts", Reload(-0.03f)), Of("CloseFit", Spread(-0.03f)),
            Of("Counterweight", Kick(-0.03f)), Of("Calibrated", Reach(0.04f))),
        new("Technician", "SURVEY", Of("Plumbline", Sway(-0.08f)), Of("Theodolite", AimTime(-0.06f)),
            Of("Bearings", Settling(-0.05f)), Of("FixedPoint", Spread(-0.04f))),
        new("Technician", "TINSMITH", Of("SpareSheet", ArmourPoints(8)), Of("Rivets", ArmourDelay(-0.04f)),
            Of("ColdSolder", ArmourRate(0.05f)), Of("Boilerplate", ArmourPoints(11))),
    ];

    public static IReadOnlyDictionary<string, Entry<SkillTreeAsset>> All { get; } =
        Shelf.Named(Branches.Select(branch => branch.Tree).Distinct(), Build);

    private static SkillTreeAsset Build(string name)
    {
        var tree = new SkillTreeAsset();
        foreach (var branch in Branches.Where(branch => branch.Tree == name))
        {
            tree._branches[$"BRANCH_{branch.Name}"] = [.. branch.Skills.Zip(SkillPrices.Tiers, Tier)];
        }

        return tree;
    }

    private static SkillTreeBranchTier Tier(SkillAsset skill, SkillPrices.Tier price) =>
        new()
        {
            _pointsRequiredToUnlockTier = price.PointsRequired,
            _skillList =
            [
                new()
                {
                    _skillAsset = skill,
                    _skillCost = price.Cost,
                    _acedSkillCost = price.AcedCost,
                },
            ],
        };

    private static SkillAsset Of(string name, Change<CharacterStats> change) =>
        Marked(
            new()
            {
                Name = name,
                CharacterStatsModifiers = new() { _statModifierConfigs = change.Modifiers },
            },
            change
        );

    private static SkillAsset Of(string name, Change<FirearmStats> change) =>
        Marked(
            new()
            {
                Name = name,
                FirearmStatsModifiers = new() { _statModifierConfigs = change.Modifiers },
            },
            change
        );

    private static SkillAsset Of(string name, Change<HitPointStats> change) =>
        Marked(
            new()
            {
                Name = name,
                HitPointStatsModifiers = new() { _statModifierConfigs = change.Modifiers },
            },
            change
        );

    private static SkillAsset Marked<T>(SkillAsset skill, Change<T> change)
        where T : unmanaged
    {
        skill._sprite = change.Modifiers[0].GetFieldName() switch
        {
            nameof(HitPointStats.MaxArmour) => Icons.Armour,
            nameof(HitPointStats.ArmourRechargeDelay) or nameof(HitPointStats.ArmourRechargeRate) => Icons.Shield,
            nameof(CharacterStats.Concealment)
            or nameof(CharacterStats.FootstepNoiseLevel)
            or nameof(CharacterStats.LandNoiseLevel) => Icons.Unseen,
            nameof(CharacterStats.AimDownSightsDuration) => Icons.Eye,
            nameof(FirearmStats.InventorySize) => Icons.Ammo,
            nameof(FirearmStats.ReloadDuration) => Icons.Refresh,
            nameof(FirearmStats.EquipDuration) => Icons.Pistol,
            nameof(FirearmStats.HeadshotDamageMultiplier) => Icons.Skull,
            nameof(FirearmStats.BulletSpread) or nameof(FirearmStats.PitchSwayAmplitude) => Icons.Crosshair,
            _ when change is Change<HitPointStats> => Icons.Heart,
            _ when change is Change<CharacterStats> => Icons.Bolt,
            _ => Icons.Rifle,
        };
        return skill;
    }

    private sealed record Branch(string Tree, string Name, params SkillAsset[] Skills);
}
