using Content.Stats;
using Engine.Content;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using RadazUvodarIderezi.Shared.Serialization;

namespace Support;

/// <summary>One firearm and a heister's hit points on every peer, with no assets loaded. Its bearer gets armed.</summary>
public sealed partial class FixedLoadout : NetworkBehaviour, IFirearmSupply, ICarriedFirearms
{
    [field: Serialized]
    public FirearmStats Firearm { get; set; } = FirearmSheets.All["Drover"].Value.FirearmStats;

    [field: Serialized]
    public HitPointStats HitPoints { get; set; } = CharacterSheets.All["Tavrin"].Value.CharacterStats.HitPointStats;

    [Networked]
    public partial NetworkAmmunitionState Ammunition { get; set; }

    public ShortId? EquippedFirearmId => new ShortId("Fixed");
    public int AmmoInMagazine => Ammunition.AmmoInMagazine;
    public int AmmoInInventory => Ammunition.AmmoInInventory;
    public float? SprintAnimationVelocity { get; } = LoadoutItems.Gaits.Value.LocomotionConfig.SprintAnimationVelocity;

    public bool IsCompletelyOutOfAmmo() => Ammunition == default;

    public void IncrementFirearmIndex() { }

    protected override void Spawned()
    {
        var registry = SceneObject.Require<StatRegistry>();
        registry.GetHolder<FirearmStats>().SetBaseStats(Firearm);
        registry.GetHolder<HitPointStats>().SetBaseStats(HitPoints);
        if (HasStateAuthority)
        {
            Ammunition = new(Firearm.MagazineSize, Firearm.InventorySize);
        }
    }
}
