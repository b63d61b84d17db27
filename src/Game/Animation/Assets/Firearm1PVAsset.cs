using Engine.Animation;
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>The clips of the arms, or of the firearm in them, as their owner sees them.</summary>
public sealed class Firearm1PVAsset : DataAsset, IAnimationAsset, IValidated
{
    [Serialized]
    internal Motion[] StandingMoveAnimations = [];

    [Serialized]
    internal Motion[] TurningAnimations = [];

    [Serialized]
    internal Motion[] AimDownSightsAnimations = [];

    [Serialized]
    internal Motion? ReloadEnter;

    [Serialized]
    internal Motion? Reloading;

    [Serialized]
    internal Motion? ReloadExit;

    [Serialized]
    internal Motion? TacticalReload;

    [Serialized]
    internal Motion? Dying;

    [Serialized]
    internal Motion? BleedingOut;

    [Serialized]
    internal Motion? Dead;

    [Serialized]
    internal Motion? Reviving;

    [Serialized]
    internal Motion? EquippingFirearm;

    [Serialized]
    internal Motion? UnequippingFirearm;

    [Serialized]
    internal Motion? Jump;

    [Serialized]
    internal Motion? Firing;

    [Serialized]
    internal Motion? Sprinting;

    [Serialized]
    internal Motion? Spawning;

    [Serialized]
    internal AnimationBlendData1PV BlendData = null!;

    public Dictionary<string, object?> GetAssetClips() =>
        new()
        {
            ["ReloadEnter"] = ReloadEnter,
            ["Reloading"] = Reloading,
            ["ReloadExit"] = ReloadExit,
            ["TacticalReload"] = TacticalReload,
            ["Dying"] = Dying,
            ["BleedingOut"] = BleedingOut,
            ["Dead"] = Dead,
            ["Reviving"] = Reviving,
            ["EquippingFirearm"] = EquippingFirearm,
            ["UnequippingFirearm"] = UnequippingFirearm,
            ["Jump"] = Jump,
        };

    public void OnValidate() => Check().Report();

    internal ClipArrayCheck Check() =>
        new ClipArrayCheck(Name, markersEndNames: true)
            .Count(StandingMoveAnimations, BlendData.StandardAimTree, "Standing Move Animations")
            .Count(TurningAnimations, BlendData.TurningTree, "Turning Animations")
            .Count(AimDownSightsAnimations, BlendData.StandardAimTree, "Aim Down Sight Animations")
            .Names(StandingMoveAnimations, "idle N E S W")
            .Names(TurningAnimations, "E W");
}
