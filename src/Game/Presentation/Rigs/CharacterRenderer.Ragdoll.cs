using Engine.Animation;
using Engine.Content;
using Engine.Physics;

namespace RadazUvodarIderezi.Scripts.Presentation;

public sealed partial class CharacterRenderer
{
    [Serialized]
    internal Ragdoll? _ragdoll;

    [Serialized]
    internal LocalSpawnableObject? _helmetToDrop;

    public Ragdoll? Ragdoll => _ragdoll;
    public LocalSpawnableObject? HelmetToDrop => _helmetToDrop;

    public bool RagdollIsActive { get; private set; }

    /// <summary>Switched off, the rig dies by its animation alone.</summary>
    public void SetRagdollState(bool enabled) => _ragdoll?.Enabled = enabled;

    /// <summary>Lets physics take over once, from the present pose or from that of the rig that it replaces.</summary>
    public void EnableRagdoll(AnimationMixer? predecessor = null, Vector3 velocity = default)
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
        _animPlayer.HandOver(predecessor);
        _ragdoll.GoLimp(velocity);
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
