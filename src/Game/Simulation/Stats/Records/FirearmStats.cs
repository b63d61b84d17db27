using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>A firearm's numbers, in metres, seconds and degrees. A pair is pitch, then yaw.</summary>
public partial struct FirearmStats
{
    /// <summary>Damage of one bullet, up to where it starts to fall off.</summary>
    public int MaxDamage;
    public int MinDamage;
    public float DamageFalloffStartRange;
    public float DamageFalloffEndRange;
    public float HeadshotDamageMultiplier;
    public byte BulletsPerShot;

    /// <summary>Chance that a hit elsewhere counts as one on the head, from 0 to 1.</summary>
    public float CriticalChance;
    public byte MagazineSize;

    /// <summary>Rounds in a magazine before modifiers: the length of a recoil pattern.</summary>
    public byte BaseMagazineSize;

    /// <summary>Rounds besides the magazine.</summary>
    public int InventorySize;
    public byte MinBurstCount;
    public byte MaxBurstCount;

    /// <summary>Seconds between two shots.</summary>
    public float FireCooldownDuration;

    /// <summary>Seconds between two bursts.</summary>
    public float ReFireCooldownDuration;

    /// <summary>Seconds of a reload, or of each round if they are loaded singly.</summary>
    public float ReloadDuration;
    public float ReloadCancelDuration;
    public float ReloadEnterDuration;
    public float ReloadExitDuration;

    /// <summary>The fraction of the reload at which an empty magazine is full.</summary>
    public float ReloadCompletePercentage;
    public float TacticalReloadCompletePercentage;

    /// <summary>Radians a second.</summary>
    public float PitchSwayFrequency;
    public float PitchSwayAmplitude;
    public float YawSwayFrequency;
    public float YawSwayAmplitude;
    public float ADSSwayAmplitudeMultiplier;

    /// <summary>The shot of a burst from which on the kick is at <see cref="MaxKickMultiplier"/>.</summary>
    public int MaxKickVelocityBurstIndex;
    public float ReturnToZeroDuration;
    public float MaxKickMultiplier;
    public float MaxControlAcceleration;

    /// <summary>How hard the aim is pulled back to rest between shots.</summary>
    public float ControlAccelerationMultiplier;

    /// <summary>How much of the recoil's velocity is carried into the next shot.</summary>
    public float VelocityMultiplier;
    public Vector2 MinKickVelocity;
    public Vector2 MaxKickVelocity;

    /// <summary>The radius of the disc in which bullets land.</summary>
    public float BulletSpread;
    public float RecoilSpeed;
    public uint RandomSeed;
    public FirearmCategory Category;
    public InventoryRarity InventoryRarity;
    public District MinimumDistrict;
    public float EquipDuration;
    public float UnequipDuration;
    public float NoiseLevel;
    public bool SingleRoundReload;
    public float MainCameraADSZoomMultiplier;

    /// <summary>The zoom of the camera that draws the firearm itself.</summary>
    public float ADSFlatness;
    public float ADSSizeOnScreen;
    public float MinKickVisualVelocityRotation;
    public float MaxKickVisualVelocityRotation;
    public float MinKickVisualVelocity;
    public float MaxKickVisualVelocity;
    public float VisualMuzzleVelocity;
    public float FirearmSplineInterpolationBlend;
    public float CameraSplineInterpolationBlend;

    public override readonly string ToString() => StatText.Of(this);
}
