/*
 * Offers the loadout to the world outside the simulation in three shapes. Model holds reactive
 * values that observers can subscribe to, RenderOutput holds blueprints with version counters to
 * compare, and Payload is a snapshot of short ids. The change and Resolve methods of Loadout write
 * the first two, while GetPayload builds the third from whatever is resolved at the time of the
 * call.
 */
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

public sealed partial class Loadout : IProvideModelOutput<Loadout.Model>
{
    private readonly Model _model = new();
    private RenderOutput _renderOutput = new();

    /// <summary>
    /// The same instance for the life of this component, so subscriptions outlast changes of
    /// equipment.
    /// </summary>
    public Model GetModel() => _model;

    /// <summary>
    /// Returns a copy of the struct, but its firearm array is shared with this component: later
    /// changes to the slots show through, and callers must not write to it.
    /// </summary>
    public RenderOutput GetRenderOutput() => _renderOutput;

    /// <summary>
    /// What is missing or not resolved yet is recorded as ShortId.Null. The mask is looked up from
    /// its networked id because no mask asset is kept here.
    /// </summary>
    public Payload GetPayload() =>
        new(
            _characterAssets?.ShortId ?? ShortId.Null,
            _bodyArmourAssets?.ShortId ?? ShortId.Null,
            TryGetEquippedFirearmAssets(out var firearm) ? firearm.ShortId : ShortId.Null,
            _throwableConfig?.ShortId ?? ShortId.Null,
            _assetLookup.TryGetShortId(NetworkMaskBlueprint.Id, out var mask) ? mask : ShortId.Null
        );

    /// <summary>What there is to be shown. The versions only grow, also from one life in a pool to the next.</summary>
    public record struct RenderOutput()
    {
        /// <summary>
        /// Raised by Shows and OnFirearmsChanged. Compare it with the last value seen instead of
        /// expecting steps of one, as several records may change together.
        /// </summary>
        public int LoadoutVersion { get; set; }
        public int ThrowableVersion { get; set; }
        public int MaskVersion { get; set; }
        /// <summary>
        /// Null with nothing equipped, where the networked index is -1.
        /// </summary>
        public int? EquippedFirearmIndex { get; set; }
        public CharacterLoadoutBlueprint? CharacterLoadoutBlueprint { get; set; }
        /// <summary>
        /// Created by the initializer, so a RenderOutput has to be made with new(); default would
        /// leave it null. Record equality compares the array by reference, so a changed slot shows
        /// in LoadoutVersion and not here.
        /// </summary>
        public FirearmLoadoutBlueprint?[] FirearmLoadoutBlueprints { get; } = new FirearmLoadoutBlueprint?[NumFirearms];
        public BodyArmourLoadoutBlueprint? BodyArmourLoadoutBlueprint { get; set; }
        public AbilityLoadoutBlueprint? ThrowableLoadoutBlueprint { get; set; }
        public MaskLoadoutBlueprint? MaskLoadoutBlueprint { get; set; }
        public SuitLoadoutBlueprint? SuitLoadoutBlueprint { get; set; }
        public GloveLoadoutBlueprint? GloveLoadoutBlueprint { get; set; }
        public BagLoadoutBlueprint? BagLoadoutBlueprint { get; set; }
    }

    /// <summary>What analytics records of a loadout.</summary>
    public readonly record struct Payload(
        ShortId Character,
        ShortId BodyArmour,
        ShortId EquippedFirearm,
        ShortId Throwable,
        ShortId Mask
    );

    /// <summary>Who the character is and what he carries.</summary>
    public sealed class Model
    {
        public ReactiveProperty<ShortId> CharacterShortId { get; } = new();
        public ReactiveProperty<CharacterCategory> CharacterCategory { get; } = new();
        /// <summary>
        /// Follows the equipped firearm and is left alone in repeated ticks.
        /// </summary>
        public ReactiveProperty<ShortId> FirearmShortId { get; } = new();
        public ReactiveProperty<FirearmCategory> FirearmCategory { get; } = new();
        public ReactiveProperty<ShortId> ThrowableShortId { get; } = new();

        /// <summary>The rounds of each firearm slot.</summary>
        public AmmoModel[] AmmoModels { get; set; } = [new(), new()];
    }

    public sealed class AmmoModel : IProvideModelOutput<AmmoModel>
    {
        public ReactiveProperty<int> AmmoInMagazine { get; } = new();

        /// <summary>Rounds in reserve; -1 is unlimited.</summary>
        public ReactiveProperty<int> AmmoInInventory { get; } = new();
        public ReactiveProperty<bool> IsActive { get; } = new();
        public int MaxAmmoInMagazine { get; set; }
        /// <summary>
        /// Magazine and reserve together, after skills: 30 + 90 gives 120.
        /// </summary>
        public int TotalMaxAmmo { get; set; }

        public AmmoModel GetModel() => this;
    }
}
