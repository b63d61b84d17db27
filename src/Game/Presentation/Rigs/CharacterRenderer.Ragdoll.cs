using Engine.Content;
using Engine.Mathematics;
using Engine.Physics;

namespace RadazUvodarIderezi.Scripts.Presentation;

public sealed partial class CharacterRenderer
{
    [Serialized]
    internal Ragdoll? _ragdoll;

    /// <summary>Newton seconds with which each body of the ragdoll is pushed.</summary>
    [Serialized]
    internal float _maxForce = 5;

    public Ragdoll? Ragdoll => _ragdoll;

    public bool RagdollIsActive { get; private set; }

    /// <summary>Switched off, the rig dies by its animation alone.</summary>
    public void SetRagdollState(bool enabled) => _ragdoll?.Enabled = enabled;

    /// <summary>Lets physics take over from the present pose, once, with a push in a direction of any length.</summary>
    public void EnableRagdoll(Vector3 push)
    {
        if (_ragdoll is null)
        {
            throw new InvalidOperationException("Attempting to enabled ragdoll, but do not have one!");
        }

        if (RagdollIsActive || !_ragdoll.IsActiveAndEnabled)
        {
            return;
        }

        RagdollIsActive = true;
        _animPlayer.HandOver();
        _ragdoll.GoLimp();
        _ragdoll.Push(push.Normalized * _maxForce);
    }

    /// <summary>Gives the bones back to the animation.</summary>
    public void DisableRagdoll()
    {
        if (RagdollIsActive)
        {
            RagdollIsActive = false;
            _ragdoll!.Stiffen();
            _animPlayer.TakeBack();
        }
    }
}
