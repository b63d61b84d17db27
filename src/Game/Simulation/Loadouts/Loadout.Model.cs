using Engine.Reactive;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

public sealed partial class Loadout : IProvideModelOutput<Loadout.Model>
{
    private readonly Model _model = new();

    public Model GetModel() => _model;

    /// <summary>Who the character is and what he carries.</summary>
    public sealed class Model
    {
        public ReactiveProperty<ShortId> CharacterShortId { get; } = new();
        public ReactiveProperty<CharacterCategory> CharacterCategory { get; } = new();
        public ReactiveProperty<FirearmCategory> FirearmCategory { get; } = new();

        /// <summary>One for each firearm slot.</summary>
        public AmmoModel[] AmmoModels { get; set; } = [];
    }

    public sealed class AmmoModel
    {
        public ReactiveProperty<int> AmmoInMagazine { get; } = new();

        /// <summary>-1 is unlimited.</summary>
        public ReactiveProperty<int> AmmoInInventory { get; } = new();
        public ReactiveProperty<bool> IsActive { get; } = new();
        public int MaxAmmoInMagazine { get; set; }
        public int TotalMaxAmmo { get; set; }
    }
}
