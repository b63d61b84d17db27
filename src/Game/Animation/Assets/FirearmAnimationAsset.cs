/*
 * Gathers the motions of a firearm rig into a table under the names by which a renderer asks for
 * them. The table is built anew on each call, so an override can add to the result without
 * changing the asset. A motion left unset still has its entry, holding null, so finding a name
 * does not prove that there is a clip. Renaming a key cuts off whoever looks it up by text, such
 * as the reload overrides with "TacticalReload".
 */
using Engine.Animation;
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>The clips that every rig with a firearm has, whoever sees it.</summary>
public abstract class FirearmAnimationAsset : DataAsset, IAnimationAsset
{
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
    internal Motion? Spawning;

    public virtual Dictionary<string, object?> GetAssetClips() =>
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
}
