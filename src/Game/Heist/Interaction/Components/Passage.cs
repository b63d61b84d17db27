using Engine.Content;
using Engine.Mathematics;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Ai;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Takes whoever uses it over a way that cannot be walked.</summary>
public sealed class Passage : Component, IInteractionFinishedHandler
{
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
        controller.SetPosition(_exit.Position);
        controller.SetLookRotation(0, _exit.Rotation.EulerAngles.Y);
    }
}
