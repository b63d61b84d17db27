using Content.Baking;
using Content.Firearms;
using Content.Sounds;
using RadazUvodarIderezi.Scripts.Content;

namespace Content.Stats;

/// <summary>In a package of their own, which a server never loads.</summary>
[Package("FirearmLooks")]
internal static class FirearmLooks
{
    public static IReadOnlyDictionary<string, Entry<FirearmRenderAssets>> All { get; } =
        Shelf.Named(
            Arsenal.Held.Keys,
            name => new FirearmRenderAssets
            {
                _firearmRendererSelector = new(
                    Arsenal.Held[name].Value.SceneObject,
                    Arsenal.Models[name].Value,
                    Arsenal.Models[name].Value
                ),
                _soundBankSelector = new(FirearmSounds.Own[name].Value, FirearmSounds.Others[name].Value, null),
            }
        );
}
