/*
 * Holds references to one character's components and their models in read-only properties, all set
 * in the constructor. Some models are passed in ready-made, while others are taken here from their
 * component by GetModel. Most parts are optional, so whoever binds to them has to allow for null.
 * The references stay fixed, so a part that the character gains later does not appear here.
 */
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>All of one character that the HUD binds to, gathered once when he spawns.</summary>
public sealed class CharacterModel(
    FirearmSimulator? firearmSimulator,
    Loadout? loadout,
    HitPoints.Model? hitPointsModel,
    CharacterRenderRoot.Model? characterRenderRootModel,
    CharacterStance.Model characterStanceModel,
    Spectatable? spectatable,
    Spectatable.Model? spectatableModel,
    DamageDealer? damageDealer,
    DamageReceiver? damageReceiver,
    Interactor? interactor,
    CharacterStateMachine? characterStateMachine,
    ClassAbilityCaster? classAbilityCaster,
    ThrowableAbilityCaster? throwableAbilityCaster,
    LootInventory.Model? lootInventoryModel,
    PlayerBleedOut.Model? playerBleedOutModel,
    TeamOwner.Model teamOwnerModel,
    AutoFire.Model? autoFireModel,
    ObjectiveInventory.Model? objectiveInventoryModel,
    PlayFabDataBehaviour.Model? playFabDataModel,
    BuffReceiver? buffReceiver,
    StealthIndicator? stealthIndicator,
    CasingMode.Model? casingModeModel,
    Identifiable.Model? identifiableModel,
    bool isDeployable,
    StunEffect? stunEffect,
    PointDetector? pointDetector
)
{
    public FirearmSimulator? FirearmSimulator { get; } = firearmSimulator;
    /// <summary>
    /// Asked for once, during construction, and null exactly when there is no simulator to ask,
    /// provided GetModel itself returns one. The loadout, damage dealer, damage receiver and
    /// interactor follow the same pattern.
    /// </summary>
    public FirearmSimulator.Model? FirearmSimulatorModel { get; } = firearmSimulator?.GetModel();
    public Loadout? Loadout { get; } = loadout;
    public Loadout.Model? LoadoutModel { get; } = loadout?.GetModel();
    /// <summary>
    /// Passed in as a model alone. The component behind it is not available from here.
    /// </summary>
    public HitPoints.Model? HitPointsModel { get; } = hitPointsModel;
    public CharacterRenderRoot.Model? CharacterRenderRootModel { get; } = characterRenderRootModel;
    /// <summary>
    /// One of the two models declared as not nullable, with TeamOwnerModel. A caller has to supply
    /// both, even for a deployable.
    /// </summary>
    public CharacterStance.Model CharacterStanceModel { get; } = characterStanceModel;
    public Spectatable? Spectatable { get; } = spectatable;
    /// <summary>
    /// Passed in beside its component and not derived from it, so the caller has to see that both
    /// belong to the same character. Nothing here checks that.
    /// </summary>
    public Spectatable.Model? SpectatableModel { get; } = spectatableModel;
    public DamageDealer? DamageDealer { get; } = damageDealer;
    /// <summary>
    /// Derived from the component above, so the two cannot come from different characters.
    /// </summary>
    public DamageDealer.Model? DamageDealerModel { get; } = damageDealer?.GetModel();
    public DamageReceiver? DamageReceiver { get; } = damageReceiver;
    public DamageReceiver.Model? DamageReceiverModel { get; } = damageReceiver?.GetModel();
    public Interactor? Interactor { get; } = interactor;
    public Interactor.Model? InteractorModel { get; } = interactor?.GetModel();
    /// <summary>
    /// Exposed as a component only, as are the two casters below. Whoever needs a model has to get
    /// it from them.
    /// </summary>
    public CharacterStateMachine? CharacterStateMachine { get; } = characterStateMachine;
    public ClassAbilityCaster? ClassAbilityCaster { get; } = classAbilityCaster;
    public ThrowableAbilityCaster? ThrowableAbilityCaster { get; } = throwableAbilityCaster;
    public LootInventory.Model? LootInventoryModel { get; } = lootInventoryModel;
    public PlayerBleedOut.Model? PlayerBleedOutModel { get; } = playerBleedOutModel;
    /// <summary>
    /// Not nullable, so it can be read without a test, unlike the optional models around it.
    /// </summary>
    public TeamOwner.Model TeamOwnerModel { get; } = teamOwnerModel;
    public AutoFire.Model? AutoFireModel { get; } = autoFireModel;
    public ObjectiveInventory.Model? ObjectiveInventoryModel { get; } = objectiveInventoryModel;
    public PlayFabDataBehaviour.Model? PlayFabDataModel { get; } = playFabDataModel;
    public BuffReceiver? BuffReceiver { get; } = buffReceiver;
    public StealthIndicator? StealthIndicator { get; } = stealthIndicator;
    public CasingMode.Model? CasingModeModel { get; } = casingModeModel;
    public Identifiable.Model? IdentifiableModel { get; } = identifiableModel;
    /// <summary>
    /// A plain value taken at construction. It does not follow later changes.
    /// </summary>
    public bool IsDeployable { get; } = isDeployable;
    public StunEffect? StunEffect { get; } = stunEffect;
    /// <summary>
    /// Null when the character was given none, like the other optional components.
    /// </summary>
    public PointDetector? PointDetector { get; } = pointDetector;
}
