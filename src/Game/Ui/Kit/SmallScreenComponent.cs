/*
 * Hands the shared SmallScreen's state to Adapt, on Awake and at each change.
 */
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.UI.Kit;

/// <summary>Something that differs between small and large screens.</summary>
public abstract class SmallScreenComponent : Component
{
    private SmallScreen _screen = null!;

    protected override void Awake()
    {
        _screen = Application.Facility<SmallScreen>();
        _screen.Changed += Follow;
        Follow();
    }

    /// <summary>
    /// Not done on disabling, because SmallScreenSwitch deactivates its own object and must still
    /// hear the change back.
    /// </summary>
    protected override void OnDestroy() => _screen.Changed -= Follow;

    protected abstract void Adapt(bool isSmall);

    private void Follow() => Adapt(_screen.IsOn);
}
