using Content.Baking;
using Content.Firearms;
using Content.Rigs;
using Content.Sounds;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Shared.Inventory;

namespace Content.Stats;

/// <summary>In a package of their own, which a server never loads.</summary>
[Package("FirearmLooks")]
internal static class FirearmLooks
{
    /// <summary>By the names of the designs.</summary>
    public static IReadOnlyDictionary<string, Entry<FirearmRenderAssets>> All { get; } =
        Shelf.Named(
            FirearmRigs.FirstPerson.Keys,
            name =>
            {
                var (own, others) = (FirearmRigs.FirstPerson[name].Value, FirearmRigs.ThirdPerson[name].Value);
                return new FirearmRenderAssets
                {
                    _firearmRendererSelector = new(own, others, others),
                    _soundBankSelector = new(FirearmSounds.Own[name].Value, FirearmSounds.Others[name].Value, null),
                    _firearmIcon = SideView.Of(own.SceneObject),
                };
            }
        );

    /// <summary>A firearm's own design, or else the first of its kind, or else the rifle.</summary>
    public static FirearmDesign DesignOf(string firearm) =>
        Arsenal.All.FirstOrDefault(design => design.Name == firearm)
        ?? Arsenal.All.FirstOrDefault(design => KindOf(design.Name) == KindOf(firearm))
        ?? Rifles.Drover;

    private static FirearmCategory KindOf(string firearm) => FirearmSheets.All[firearm].Value.FirearmStats.Category;
}
