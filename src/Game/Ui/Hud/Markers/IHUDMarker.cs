using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Lets a component beside a <see cref="ScreenTracker"/> hide the marker.</summary>
public interface IProvideCanvasVisibilityHint
{
    bool ShouldHideCanvas { get; }
}

/// <summary>A part of a marker, told once what its <see cref="HUDMarkerSpawner"/> made it for.</summary>
public interface IHUDMarker : IProvideCanvasVisibilityHint
{
    void Initialize(Transform target, Transform root, Vector3 offset);
}
