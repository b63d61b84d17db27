using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Keeps its object unturned, whatever its parents do.</summary>
public sealed class FixedWorldRotation : Component
{
    protected override void LateUpdate() => Transform.Rotation = Quaternion.Identity;
}
