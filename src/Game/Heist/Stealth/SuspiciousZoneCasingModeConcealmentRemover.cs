using Engine.Physics;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>A part of the level in which customers have no business: whoever is seen there is a burglar, masked or not.</summary>
public sealed class SuspiciousZoneCasingModeConcealmentRemover : Component
{
    protected override void OnTriggerEnter(Collider other)
    {
        if (FindVisitor(other) is { HasStateAuthority: true } visitor)
        {
            visitor.RestrictedZones.Add(this);
        }
    }

    protected override void OnTriggerExit(Collider other) => FindVisitor(other)?.RestrictedZones.Remove(this);

    private static CasingMode? FindVisitor(Collider other) =>
        other.SceneObject.GetInParents<CasingMode>() is { } casing && casing.HasValidObject() ? casing : null;
}
