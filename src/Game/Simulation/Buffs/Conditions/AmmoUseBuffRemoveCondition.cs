using Engine.Content;
using Engine.Mathematics;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>Ends a buff when so many rounds of the magazine are spent, or all of them.</summary>
public sealed class AmmoUseBuffRemoveCondition : BuffComponent, IBuffRemoveCondition, IBuffProgressTracker, IValidated
{
    private const int Never = -1;

    /// <summary>0 for no limit but the magazine.</summary>
    [Serialized]
    internal int _bulletCountAffected;

    [Serialized]
    internal bool _endOnMagazineEmpty = true;

    private int _initialAmmoCount;
    private int _ammoEndThreshold;

    public int CurrentAmmo => _buff.BuffReceiver?.Loadout?.AmmoInMagazine ?? 0;

    public override void OnBuffApplied()
    {
        _initialAmmoCount = CurrentAmmo;
        _ammoEndThreshold =
            _bulletCountAffected > 0 ? Math.Max(_initialAmmoCount - _bulletCountAffected, 0)
            : _endOnMagazineEmpty ? 0
            : Never;
    }

    public bool ShouldBeRemoved() => (_endOnMagazineEmpty && CurrentAmmo == 0) || _ammoEndThreshold >= CurrentAmmo;

    public float GetProgress() =>
        _ammoEndThreshold < 0 ? 0 : Scalars.InverseLerp(_initialAmmoCount, _ammoEndThreshold, CurrentAmmo);

    public void OnValidate()
    {
        if (_bulletCountAffected == 0 && !_endOnMagazineEmpty)
        {
            throw new ContentException(
                $"{SceneObject.Name}'s AmmoUseBuffRemoveCondition can't have both a bulletCountAffected of 0 and EndOnMagazineEmpty set to false."
            );
        }
    }
}
