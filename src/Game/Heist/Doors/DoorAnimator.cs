using Engine.Content;
using Engine.Mathematics;
using Engine.Net;
using Engine.Rendering;
using Engine.Scenes;
using Engine.Tweening;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Poses a door's moving parts, and lets it swing away from whoever opens it.</summary>
public sealed partial class DoorAnimator : NetworkBehaviour, IInteractionFinishedHandler, ITriggerable
{
    [Serialized]
    internal List<Part> _parts = [];

    /// <summary>The lock, if it can be shot off.</summary>
    [Serialized]
    internal Breakable? _lock;

    /// <summary>For one that hangs on the face of its wall, and would go through that.</summary>
    [Serialized]
    internal bool _swingsOneWay;

    /// <summary>What lies behind the shut door is not drawn. Null if one sees through it.</summary>
    [Serialized]
    internal OcclusionPortal? _sight;

    /// <summary>Whether it swings towards its own -z.</summary>
    [Networked]
    public partial bool SwingsBack { get; private set; }

    public float OpenFraction { get; private set; }

    public void OnInteractionFinish(Interactor? interactor)
    {
        if (interactor is not null)
        {
            SwingAwayFrom(interactor.Transform.Position);
        }
    }

    public void Trigger()
    {
        if (HasStateAuthority && _lock is { Health: < 1 })
        {
            SwingAwayFrom(_lock.LastHitFrom);
        }
    }

    public void Show(float openFraction)
    {
        OpenFraction = openFraction;
        if (_sight is not null)
        {
            _sight.IsOpen = openFraction > 0;
        }

        foreach (var part in _parts)
        {
            var done = part.Ease.At(Scalars.Clamp01((openFraction - part.From) / (part.Until - part.From)));
            var turn = part.Turn * done;
            part.Transform.LocalRotation = Quaternion.Euler(turn.X, SwingsBack ? -turn.Y : turn.Y, turn.Z);
            part.Transform.LocalScale = Vector3.Lerp(Vector3.One, part.Scale, done);
        }
    }

    private void SwingAwayFrom(Vector3 opener)
    {
        if (OpenFraction == 0 && !_swingsOneWay)
        {
            SwingsBack = DoorSide.IsInFront(Transform, opener);
        }
    }

    /// <summary>Something that turns or shrinks about its own origin, between two fractions of the opening.</summary>
    [Serializable]
    internal sealed class Part
    {
        public Transform Transform = null!;

        /// <summary>Pitch, yaw and roll when open.</summary>
        public Vector3 Turn;
        public Vector3 Scale = Vector3.One;
        public float From;
        public float Until = 1;
        public Ease Ease = Ease.InOutSine;
    }
}
