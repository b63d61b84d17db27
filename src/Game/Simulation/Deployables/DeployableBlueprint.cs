/*
 * Judges whether an object could stand at the blueprint's present pose. DeployAbility moves the
 * blueprint, Tick tests range, footing and free space on the authority, and the networked result
 * decides the colour that Render picks on each peer. When the caster lets go, GetDeployDetails
 * tests once more and, if the place fails, falls back to ground near the deployer, so a choice
 * yields a place either way.
 */
using Engine.Content;
using Engine.Mathematics;
using Engine.Navigation;
using Engine.Net;
using Engine.Physics;
using Engine.Rendering;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>Shows where something would be set up, and whether it can be there.</summary>
public sealed partial class DeployableBlueprint : NetworkBehaviour
{
    private const float DeployerOffset = 0.5f;
    private const float ProbeLift = 0.05f;
    private const float Opacity = 0.5f;

    [Serialized]
    internal NetworkObject _deployableTemplate = null!;

    /// <summary>Where it has to stand on something.</summary>
    [Serialized]
    internal SphereCheck[] _sphereChecksForPlacement = [];

    /// <summary>What has to be free.</summary>
    [Serialized]
    internal BoxCheck _boxCheckForVolumeOverlap;

    [Serialized]
    internal LayerMask _layerMaskToCheckForPlacement;

    [Serialized]
    internal LayerMask _layerMaskToCheckForVolumeOverlap;

    [Serialized]
    internal float _deployHorizontalRange = 5;

    /// <summary>Just out of reach.</summary>
    [Serialized]
    internal float _deployVerticalRange = 1;

    [Serialized]
    internal bool _canBePlaceOnWalls;

    [Serialized]
    internal MeshRenderer[] _renderers = [];

    private Color _color;

    [Networked]
    public partial bool IsDeployable { get; private set; }

    /// <summary>The character who is setting it up.</summary>
    [Networked]
    public partial NetworkId Deployer { get; set; }

    public bool CanBePlacedOnWalls => _canBePlaceOnWalls;

    private Transform? DeployerTransform => Runner.FindObject(Deployer)?.Transform;

    /// <summary>Its own place, or the nearest ground to its deployer if it cannot be there.</summary>
    public DeployDetails GetDeployDetails()
    {
        // Tested afresh, as the pose may have changed since the last tick.
        IsDeployable = CanStandHere();
        // The fallbacks run from the nearest navigable point through the deployer's own position
        // to that of the blueprint, for when there is no navigable ground or no deployer.
        var place = IsDeployable
            ? Transform.Position
            : Application.Navigation.FindNearest(DeployerTransform?.Position ?? Transform.Position)?.Position
                ?? DeployerTransform?.Position
                ?? Transform.Position;
        // A fallback place is on the ground, so the tilt of a wall is dropped and only the yaw
        // kept.
        return new(new(place, IsDeployable ? Transform.Rotation : UprightRotation), _deployableTemplate);
    }

    protected override void Tick()
    {
        if (HasStateAuthority)
        {
            IsDeployable = CanStandHere();
        }
    }

    protected override void Render()
    {
        // Own means that the deployer is seen in first person here, which sets green apart from
        // the blue shown to others; red comes before both.
        var isOwn =
            Runner.FindBehaviour<Spectatable>(Deployer)?.GetRenderOutput().ViewContext == ViewContext.FirstPersonView;
        var color =
            !IsDeployable ? Color.Hex(0xFF4030, Opacity)
            : isOwn ? Color.Hex(0x30FF60, Opacity)
            : Color.Hex(0x40E8FF, Opacity);
        // The overrides are written only when the colour changes, not on every frame.
        if (color == _color)
        {
            return;
        }

        _color = color;
        foreach (var renderer in _renderers)
        {
            renderer.Overrides.SetColor(Material.ColorName, color);
        }
    }

    private Quaternion UprightRotation => Quaternion.Euler(0, Transform.Rotation.EulerAngles.Y);

    /// <summary>
    /// Plain arithmetic comes first, so the physics queries are spared when the place is out of
    /// range.
    /// </summary>
    private bool CanStandHere() => IsWithinRange() && IsOnSurface() && IsVolumeFree();

    private bool IsWithinRange()
    {
        // With the deployer gone, nowhere is in range.
        if (DeployerTransform is not { } deployer)
        {
            return false;
        }

        var way = Transform.Position - deployer.Position;
        // The offset shifts the height band upwards: with a vertical range of 1, the place may lie
        // from 0.5 below the deployer to 1.5 above, both ends excluded.
        return float.Hypot(way.X, way.Z) <= _deployHorizontalRange
            && Math.Abs(DeployerOffset - way.Y) < _deployVerticalRange;
    }

    private bool IsOnSurface()
    {
        var up = Transform.Pose.Up;
        // Every point needs a surface beneath it; with no checks listed, any place passes.
        foreach (var check in _sphereChecksForPlacement)
        {
            // The sweep follows the blueprint's own up axis, so it works on walls too. With a
            // radius of 0.1 the centre travels from 0.15 above the point to 0.1 below it.
            var start = Transform.Pose.TransformPoint(check.Position) + (check.Radius + ProbeLift) * up;
            if (
                !Application.Physics.Sweep(
                    Shape.Sphere(start, check.Radius),
                    -up,
                    2 * check.Radius + ProbeLift,
                    _layerMaskToCheckForPlacement,
                    out _
                )
            )
            {
                return false;
            }
        }

        return true;
    }

    /// <summary>
    /// The centre is local and the box turns with the blueprint, so the test follows it onto a
    /// wall. One overlap is enough to refuse.
    /// </summary>
    private bool IsVolumeFree() =>
        !Application.Physics.Check(
            Shape.Box(
                Transform.Pose.TransformPoint(_boxCheckForVolumeOverlap.Center),
                _boxCheckForVolumeOverlap.Size,
                Transform.Rotation
            ),
            _layerMaskToCheckForVolumeOverlap
        );

    [Serializable]
    public readonly record struct SphereCheck(Vector3 Position, float Radius);

    [Serializable]
    public readonly record struct BoxCheck(Vector3 Center, Vector3 Size);
}

/// <summary>What is set up, and where.</summary>
public readonly record struct DeployDetails(Pose Pose, NetworkObject DeployableTemplate);
