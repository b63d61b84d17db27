/*
 * Holds the networked state of a character's equipment and drives how it is resolved. On the
 * authority SetLoadoutBlueprint writes the records; the change methods named in the Networked
 * attributes then update the local output, and Tick resolves what still waits for a cache. A first
 * loadout leaves the character unarmed until Respawn equips the primary firearm and asks for a
 * refill. Despawned clears the local results for reuse from a pool, while the version counters
 * carry on.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>
/// What a character carries. The authority writes it as small ids; every peer turns those back into assets, and into the
/// base stats of the registry.
/// </summary>
[TickAfter(typeof(StatRegistry))]
public sealed partial class Loadout : NetworkBehaviour, ICarriedFirearms, IRequireLoadoutInit, IRespawn
{
    /// <summary>
    /// Sizes the networked arrays as well as the local ones. SetLoadoutBlueprint,
    /// IsCompletelyOutOfAmmo and the model's AmmoModels spell out two slots and must change with
    /// it.
    /// </summary>
    public const int NumFirearms = 2;

    private const sbyte NothingEquipped = -1;

    [AutoGet]
    internal StatRegistry _statRegistry = null!;

    [Inject]
    private AssetLookup _assetLookup = null!;

    [Inject]
    private ILogger _logger = null!;

    private List<IFollowLoadout> _followers = [];

    /// <summary>
    /// The zero that a number starts with would mean the primary firearm, so nothing equipped has
    /// to be set explicitly.
    /// </summary>
    public Loadout() => EquippedFirearmIndex = NothingEquipped;

    [Networked(nameof(OnCharacterChanged))]
    public partial NetworkCharacterBlueprint NetworkCharacterBlueprint { get; private set; }

    [Networked(nameof(OnBodyArmourChanged))]
    public partial NetworkBodyArmourBlueprint NetworkBodyArmourBlueprint { get; private set; }

    [Networked(nameof(OnThrowableChanged))]
    public partial NetworkAbilityBlueprint NetworkThrowableAbilityBlueprint { get; private set; }

    /// <summary>
    /// One change method serves both slots, so a change in either has both resolved again.
    /// </summary>
    [Networked(nameof(OnFirearmsChanged), Capacity = NumFirearms)]
    public partial NetworkArray<NetworkFirearmBlueprint> NetworkFirearmBlueprints { get; }

    [Networked(nameof(OnMaskChanged))]
    public partial NetworkMaskBlueprint NetworkMaskBlueprint { get; private set; }

    [Networked(nameof(OnSuitChanged))]
    public partial NetworkSuitBlueprint NetworkSuitBlueprint { get; private set; }

    [Networked(nameof(OnGlovesChanged))]
    public partial NetworkGlovesBlueprint NetworkGlovesBlueprint { get; private set; }

    [Networked(nameof(OnBagChanged))]
    public partial NetworkBagBlueprint NetworkBagBlueprint { get; private set; }

    /// <summary>
    /// Written by Refill, RestoreOrRemoveAmmo and the scope for the equipped firearm; the model is
    /// then brought up to date by the change method.
    /// </summary>
    [Networked(nameof(PublishAmmunition), Capacity = NumFirearms)]
    public partial NetworkArray<NetworkAmmunitionState> NetworkAmmunitionStates { get; }

    /// <summary>-1 until the character is first put into the match.</summary>
    [Networked(nameof(UpdateFirearmStats))]
    public partial sbyte EquippedFirearmIndex { get; private set; }

    /// <summary>An item that the lookup does not know is logged and left out.</summary>
    public void SetLoadoutBlueprint(LoadoutBlueprint blueprint)
    {
        var carried = NetworkLoadoutBlueprint.FromLoadoutBlueprint(blueprint, _assetLookup);
        var firearms = NetworkFirearmBlueprints;
        NetworkCharacterBlueprint = carried.CharacterBlueprint;
        (firearms[0], firearms[1]) = (carried.PrimaryFirearmBlueprint, carried.SecondaryFirearmBlueprint);
        NetworkBodyArmourBlueprint = carried.BodyArmourBlueprint;
        // Packed apart from the rest because NetworkLoadoutBlueprint carries no throwable.
        NetworkThrowableAbilityBlueprint = NetworkAbilityBlueprint.FromAbilityLoadoutBlueprint(
            blueprint.ThrowableAbilityLoadoutBlueprint,
            _assetLookup
        );
        (NetworkMaskBlueprint, NetworkSuitBlueprint) = (carried.MaskBlueprint, carried.SuitBlueprint);
        (NetworkGlovesBlueprint, NetworkBagBlueprint) = (carried.GlovesBlueprint, carried.BagBlueprint);

        // The checks come after all records are written, so one bad item does not keep the others
        // from being set.
        Expect(
            NetworkCharacterBlueprint.IsValid,
            nameof(NetworkCharacterBlueprint),
            blueprint.CharacterLoadoutBlueprint
        );
        Expect(firearms[0].IsValid, "primary NetworkFirearmBlueprint", blueprint.PrimaryFirearmLoadoutBlueprint);
        Expect(firearms[1].IsValid, "secondary NetworkFirearmBlueprint", blueprint.SecondaryFirearmLoadoutBlueprint);
        Expect(
            NetworkBodyArmourBlueprint.IsValid,
            nameof(NetworkBodyArmourBlueprint),
            blueprint.BodyArmourLoadoutBlueprint
        );
        Expect(
            NetworkThrowableAbilityBlueprint.IsValid,
            nameof(NetworkAbilityBlueprint),
            blueprint.ThrowableAbilityLoadoutBlueprint
        );
        Expect(NetworkMaskBlueprint.IsValid, nameof(NetworkMaskBlueprint), blueprint.MaskLoadoutBlueprint);
        Expect(NetworkSuitBlueprint.IsValid, nameof(NetworkSuitBlueprint), blueprint.SuitLoadoutBlueprint);
        Expect(NetworkGlovesBlueprint.IsValid, nameof(NetworkGlovesBlueprint), blueprint.GloveLoadoutBlueprint);
        Expect(NetworkBagBlueprint.IsValid, nameof(NetworkBagBlueprint), blueprint.BagLoadoutBlueprint);

        // Whoever spawns a hero asks at once whether he is dressed.
        if (NetworkCharacterBlueprint.IsValid)
        {
            _renderOutput.CharacterLoadoutBlueprint = NetworkCharacterBlueprint.ToCharacterBlueprint(_assetLookup);
        }

        // Before the first Respawn the index is -1 and stays so. Later, a new loadout puts the
        // primary in hand and has both firearms filled with the new stats.
        if (EquippedFirearmIndex != NothingEquipped)
        {
            ResetFirearms();
        }
    }

    public void Respawn()
    {
        ResetFirearms();
        // ResetFirearms changes just the index, so the stats are applied here without waiting for
        // the next tick.
        UpdateFirearmStats();
    }

    protected override void Awake() => _followers = SceneObject.GetAll<IFollowLoadout>();

    /// <summary>
    /// Brings the output and _indexOfBaseStats in line with the index that this object starts with.
    /// </summary>
    protected override void Spawned() => UpdateFirearmStats();

    /// <summary>The pool may hand this out as somebody else.</summary>
    protected override void Despawned()
    {
        // Versions of 7, 2 and 3 become 8, 3 and 4, so a view that remembers the old ones sees a
        // change. The new output also has its own firearm array, which leaves copies of the old
        // one untouched.
        _renderOutput = new()
        {
            LoadoutVersion = _renderOutput.LoadoutVersion + 1,
            ThrowableVersion = _renderOutput.ThrowableVersion + 1,
            MaskVersion = _renderOutput.MaskVersion + 1,
        };
        (_characterAssets, _bodyArmourAssets, _bodyArmourStats, _throwableConfig) = (null, null, null, null);
        // Skills left over would be mixed into the firearm stats of the next character until his
        // own are resolved.
        _skills = default;
        Array.Clear(_firearmAssets);
        Array.Clear(_baseFirearmStats);
        // A mark left standing would fill the firearms of the next user without a Respawn.
        Array.Clear(_needsRefill);
    }

    protected override void Tick()
    {
        // Comes first because new skills rebuild the firearm stats that the later steps read.
        ResolveCharacter();
        ResolveBodyArmour();
        ResolveThrowable();

        // A repeated tick may have taken back a swap, and no change method runs for that.
        if (_indexOfBaseStats != EquippedFirearmIndex)
        {
            UpdateFirearmStats();
        }

        // Comes last so that a magazine enlarged by skills in this tick is filled to its new size.
        Refill();
    }

    /// <summary>
    /// Only logs. The invalid record stays in the networked state, where Shows and
    /// OnFirearmsChanged pass over it.
    /// </summary>
    private void Expect(bool isValid, string record, object source)
    {
        if (!isValid)
        {
            _logger.LogError("Failed to get a valid {Record}: {Source}", record, source);
        }
    }
}
