using Engine.Net;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace Game.Tests.Characters;

/// <summary>Stands for all that a character can be equipped with: answers as a test says, and notes what it is told.</summary>
internal sealed class Kit
    : SimulationBehaviour,
        IOverrideStateTransition,
        IVitality,
        IBleedOut,
        ITakeFallDamage,
        IFirearmHandling,
        ICarriedFirearms,
        IAbilityCasting,
        IInteracting,
        ICasing,
        ITieDown,
        IAlertOthers,
        IOnJump,
        IFootstepNoise
{
    public static FirearmStats Rifle =>
        new()
        {
            MagazineSize = 3,
            ReloadDuration = 2,
            ReloadCancelDuration = 1,
            ReloadEnterDuration = 0.3f,
            ReloadExitDuration = 0.25f,
            EquipDuration = 0.6f,
            UnequipDuration = 0.4f,
        };

    public List<string> Told { get; } = [];
    public List<FootStepType> Noises { get; } = [];
    public CharacterState? Wish { get; set; }
    public bool IsAlive { get; set; } = true;
    public bool IsAliveAndNotDowned { get; set; } = true;
    public bool CanBleedOut { get; set; }
    public bool CanReload { get; set; } = true;
    public bool HasBegunCast { get; set; }
    public bool CasingModeActiveLocal { get; set; }
    public int AmmoInMagazine { get; set; } = 1;
    public int AmmoInInventory => -1;
    public float InteractionEndTime { get; set; }
    public PitchYaw CameraPitchYawOffset { get; set; }
    public PitchYaw FirearmPitchYawOffset => default;
    public float? SprintAnimationVelocity { get; private set; } = 5;
    public bool IsClassAbility => true;
    public bool TieInProgress => false;
    public float ChargeDuration => 0.7f;
    public float ActiveDuration => 0.8f;
    public float ResetDuration => 0.9f;
    public float MaskEquipSeconds => 1.2f;
    public float ProneEnterDuration => 2.1f;
    public float ProneExitDuration => 2.2f;
    public float TiedEnterDuration => 2.3f;
    public float TiedEnterFromProneDuration => 2.4f;
    public float TiedExitDuration => 2.5f;
    public float DelayBeforeAlertingOthersStateLength => 8;

    public StatRegistry.Holder<FirearmStats> Firearm => SceneObject.Require<StatRegistry>().GetHolder<FirearmStats>();

    public void PutFirearmAway()
    {
        Firearm.Clear();
        SprintAnimationVelocity = null;
    }

    public bool TryGetOverrideStateTransition(out CharacterState state)
    {
        state = Wish.GetValueOrDefault();
        return Wish.HasValue;
    }

    public bool CheckIfCanReload() => CanReload;

    public void QueueReload() => AmmoInMagazine++;

    public void CompleteReload() => Told.Add("reloaded");

    public void IncrementFirearmIndex() => Told.Add("next firearm");

    public void SetBleedoutHealth() => Told.Add("down");

    public void StartBleedOut() => Told.Add("bleed");

    public void ResetAbility() => Told.Add("reset ability");

    public void EquipMaskObject() => Told.Add("take mask");

    public void ReleaseMask() => Told.Add("release mask");

    public void OnJump() => Told.Add("jump");

    public void TakeFallDamage(int amount, Vector3 sourcePosition, Vector3 impactPosition) =>
        Told.Add($"fall {amount}");

    public void FootstepProduced(FootStepType stepType, float simulationTime) => Noises.Add(stepType);

    protected override void Spawned() => Firearm.SetBaseStats(Rifle);
}
