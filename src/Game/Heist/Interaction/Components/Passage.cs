using Engine.Content;
using Engine.Mathematics;
using Engine.Net;
using Engine.Physics;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Takes whoever uses it over a way that cannot be walked.</summary>
public sealed class Passage : Component, IInteractionFinishedHandler
{
    /// <summary>As high as the knees and the head, so that the floor is not in the way.</summary>
    private const float BodyMiddle = 1.1f;

    private static readonly Vector3 BodySize = new(0.6f, 1.2f, 0.6f);

    /// <summary>Beside each other, for those who arrive together.</summary>
    private static readonly Vector3[] Places = [default, new(0.8f, 0, 0), new(-0.8f, 0, 0), new(0, 0, 0.8f)];

    private static readonly SmartLayerMask Solid = LayerMaskCache.PlayerCollisionLayerMask.Include(
        LayerMaskCache.DynamicColliderLayer
    );

    /// <summary>Carries him over, for all to see. Without one the hold was the way, and he is at its end.</summary>
    [Serialized]
    internal AnimPlayerLink? _link;

    /// <summary>Where he comes out, and where he looks then.</summary>
    [Serialized]
    internal Transform _exit = null!;

    public void OnInteractionFinish(Interactor? interactor)
    {
        if (interactor is null)
        {
            return;
        }

        if (_link is not null)
        {
            interactor.SceneObject.Require<AnimPlayerLinkTraverser>().SetOut(_link);
            return;
        }

        var controller = interactor.SceneObject.Require<NetworkCharacter>().Controller;
        controller.SetPosition(Places.Select(_exit.TransformPoint).FirstOrDefault(IsFree, _exit.Position));
        controller.SetLookRotation(0, _exit.Rotation.EulerAngles.Y);
    }

    private bool IsFree(Vector3 place) =>
        !Application.Physics.Check(Shape.Box(place + new Vector3(0, BodyMiddle, 0), BodySize, _exit.Rotation), Solid);
}
