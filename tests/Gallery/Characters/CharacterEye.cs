using Engine.Mathematics;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace Gallery.Characters;

/// <summary>Keeps its object at the camera pivot of the character above it.</summary>
internal sealed class CharacterEye : Component
{
    protected override void LateUpdate()
    {
        var stance = SceneObject.GetInParents<CharacterStance>()!.GetRenderOutput();
        Transform.LocalPose = new Pose(stance.CameraPivotLocalPosition, stance.CameraPivotLocalRotation);
    }
}
