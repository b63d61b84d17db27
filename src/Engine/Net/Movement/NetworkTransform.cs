using Engine.Mathematics;

namespace Engine.Net;

/// <summary>Shares where its object is in the world. Move the transform as ever; every peer shows it smoothly.</summary>
public partial class NetworkTransform : PoseBehaviour
{
    private const int PoseWords = 7;
    private const float CorrectionRate = 15;
    private const float LargestHiddenCorrection = 2;

    private static readonly Vector3Codec Positions = new();
    private static readonly RotationCodec Rotations = new();

    private Pose _simulatedLocal;
    private Quaternion _storedRotation;

    // What this last left in the transform: anything else there is somebody's wish.
    private Pose _leftLocal;
    private Pose _shown;
    private Vector3 _correction;
    private int _shownSettledTick;
    private bool _isDisplaced;
    private bool _hasMoved;
    private bool _isListening;

    /// <summary>As of the last tick or snapshot, which is ahead of where it is shown.</summary>
    [Networked]
    public partial Vector3 Position { get; private set; }

    /// <inheritdoc cref="Position"/>
    [Networked]
    public partial Quaternion Rotation { get; private set; }

    internal override Vector3 SimulatedPosition => Position;

    [Networked]
    private partial int Teleports { get; set; }

    /// <summary>Puts it elsewhere without anybody seeing it on the way.</summary>
    public void Teleport(Vector3 position, Quaternion? rotation = null)
    {
        Restore();
        Transform.Pose = new Pose(position, rotation ?? Transform.Rotation);
        Teleports++;
        _hasMoved = true;
        Store();
    }

    internal override void Begin()
    {
        (_correction, _shownSettledTick) = (Vector3.Zero, 0);
        if (!_isListening)
        {
            _isListening = true;
            Transform.Moved += () => _hasMoved = true;
        }

        (_isDisplaced, _hasMoved, _storedRotation) = (false, true, default);
        if (HasStateAuthority)
        {
            Store();
        }
        else
        {
            Load();
        }
    }

    internal override void Restore()
    {
        if (_isDisplaced)
        {
            _isDisplaced = false;
            if (!IsProxy && Transform.LocalPose == _leftLocal)
            {
                Transform.LocalPose = _leftLocal = _simulatedLocal;
                _hasMoved = true;
            }
        }
    }

    internal override void Store()
    {
        if (!_hasMoved || IsProxy)
        {
            return;
        }

        // A root's local pose is that in the world, without having it worked out twice.
        var transform = Transform;
        var isRoot = SceneObject.Parent is null;
        var rotation = isRoot ? transform.LocalRotation : transform.Rotation;
        var hasTurned = rotation != _storedRotation;
        Position = isRoot ? transform.LocalPosition : transform.Position;
        if (hasTurned)
        {
            Rotation = rotation;
        }

        // A client that goes back has only the rounded values, so the authority has to go on from those too.
        if (Object.InputAuthority.IsValid)
        {
            transform.Position = Position;
            if (hasTurned)
            {
                transform.Rotation = Rotation;
            }
        }

        NoteSimulated();
    }

    internal override void Load()
    {
        Transform.Pose = _shown = new Pose(Position, Rotation);
        NoteSimulated();
    }

    internal override void HideCorrection()
    {
        var correction = _correction + MispredictedPosition - Position;
        _correction = correction.Length() < LargestHiddenCorrection ? correction : Vector3.Zero;
    }

    internal override void Show()
    {
        // Most things stand still most of the time.
        var settledTick = _correction == Vector3.Zero ? Object.SettledTick : 0;
        if (settledTick == 0 || settledTick != _shownSettledTick || _hasMoved)
        {
            _shownSettledTick = settledTick;
            ShowBlended();
        }
    }

    private void ShowBlended()
    {
        if (_hasMoved && Transform.LocalPose != _leftLocal)
        {
            Store();
        }

        if (_correction != Vector3.Zero)
        {
            FadeCorrection();
        }

        var blend = BlendState(0);
        var isAtRest =
            _correction == Vector3.Zero
            && (blend.From == blend.To || blend.From[..PoseWords].SequenceEqual(blend.To[..PoseWords]));
        if (isAtRest && !IsProxy)
        {
            Restore();
            return;
        }

        // A teleport takes no time: until its tick has come, the object stays where it was.
        if (blend.From[PoseWords] != blend.To[PoseWords])
        {
            blend = IsProxy ? new WordBlend(blend.From, blend.From, 0) : new WordBlend(blend.To, blend.To, 0);
            _correction = Vector3.Zero;
        }

        var turn = blend.Skip(Positions.Size);
        var pose = isAtRest
            ? new Pose(Positions.Read(blend.To, null), Rotations.Read(turn.To, null))
            : new Pose(blend.Of(Positions) + _correction, turn.Of(Rotations));
        if (pose != _shown || _hasMoved || !IsProxy)
        {
            Transform.Pose = _shown = pose;
            _ = Transform.Position;
            (_leftLocal, _isDisplaced, _hasMoved) = (Transform.LocalPose, true, false);
        }
    }

    private void FadeCorrection()
    {
        var left = _correction * (1 - Scalars.Approach(CorrectionRate, Clock.UnscaledDeltaTime));
        _correction = left.LengthSquared() < 1e-8f ? Vector3.Zero : left;
    }

    private void NoteSimulated()
    {
        // Asking for the world pose also arms the transform's notice of the next move.
        _storedRotation = Transform.Rotation;
        _leftLocal = _simulatedLocal = Transform.LocalPose;
        _hasMoved = _isDisplaced = false;
    }
}
