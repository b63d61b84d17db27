/*
 * Takes a deployment from aiming to removal. Entering the charged state spawns a blueprint, Tick
 * keeps it where the caster aims, SetDeployableDetails fixes the place, and Activate replaces the
 * blueprint with the real object. Deactivate demolishes that object, while an object that ends by
 * itself ends the ability through OnDemolish. The ids are networked, but the chosen place and the
 * reference to the object are plain fields of this peer.
 */
using System.Diagnostics.CodeAnalysis;
using Engine.Content;
using Engine.Mathematics;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>Sets something up where its caster looks. While he holds it, everybody sees a blueprint of it there.</summary>
public sealed partial class DeployAbility : DurationAbility, IDeployer, ICanBeFollowed, IApplyLevelModifiers
{
    [Serialized]
    internal DeployableBlueprint _deployableBlueprintTemplate = null!;

    /// <summary>
    /// Null while the place is still open. Once set, it stops Tick from moving the blueprint and
    /// allows Activate to deploy.
    /// </summary>
    private DeployDetails? _deployDetails;
    private IDeployable? _deployable;

    public DeployAbility() => Level = -1;

    [Networked]
    public partial int Level { get; private set; }

    [Networked]
    public partial NetworkId DeployedObject { get; private set; }

    [Networked]
    public partial NetworkId ActiveBlueprint { get; private set; }

    private DeployableBlueprint? Blueprint => Runner.FindBehaviour<DeployableBlueprint>(ActiveBlueprint);

    public void ApplyLevelModifiers(int level) => Level = level;

    /// <summary>An earlier one may go while a later one still stands.</summary>
    public void OnDemolish(IDeployable deployable)
    {
        if (deployable == _deployable)
        {
            (_deployable, EndTime) = (null, Runner.SimulationTime);
        }
    }

    public override void EnterState(AbilityState abilityState)
    {
        if (abilityState == AbilityState.Charged)
        {
            ShowBlueprint();
        }
        else if (abilityState == AbilityState.Resetting)
        {
            EndBlueprint();
        }
    }

    /// <summary>The caster has let go: the place is chosen.</summary>
    public void SetDeployableDetails()
    {
        if (Blueprint is { } blueprint)
        {
            _deployDetails = blueprint.GetDeployDetails();
            // The details may name a fallback place near the caster, so the blueprint moves to
            // where the object will really stand.
            blueprint.Transform.Pose = _deployDetails.Value.Pose;
        }
    }

    public bool TryGetFollowTransform([NotNullWhen(true)] out Transform? target)
    {
        // The blueprint comes first, so whoever follows turns to a new placement even while an
        // earlier object still stands.
        target = Blueprint?.Transform ?? Runner.FindObject(DeployedObject)?.Transform;
        return target is not null;
    }

    protected override void Spawned() => (_deployDetails, _deployable) = (null, null);

    /// <summary>The caster has gone, and with him whoever would end it.</summary>
    protected override void Despawned()
    {
        EndBlueprint();
        // Dropped without a demolish: the object stays until its own time is up, and its later
        // OnDemolish matches nothing here.
        _deployable = null;
    }

    protected override void Tick()
    {
        base.Tick();
        if (HasStateAuthority && _deployDetails is null && Blueprint is { } blueprint)
        {
            // The sensor has to look before FindPlace reads its hit.
            AbilityCaster.AimSensor.Look();
            blueprint.Transform.Pose = FindPlace(blueprint);
        }
    }

    protected override bool Activate()
    {
        // Copied first, because EndBlueprint clears the field.
        var details = _deployDetails;
        EndBlueprint();
        if (details is not { } chosen)
        {
            return false;
        }

        var deployed = Runner.Spawn(
            chosen.DeployableTemplate,
            chosen.Pose.Position,
            chosen.Pose.Rotation,
            beforeSpawned: instance =>
            {
                // Team, level and damage dealer are set before the spawn, so that the Spawned
                // methods of the parts already find them. Inactive children are included, as they
                // may be switched on later.
                foreach (var owner in instance.SceneObject.GetAllInChildren<TeamOwner>(includeInactive: true))
                {
                    owner.Team = AbilityCaster.TeamOwner.Team;
                }

                AbilityCaster.ApplyLevel(instance.SceneObject, Level);
                AbilityCaster.DamageDealerProxy.Propagate(instance.SceneObject);
            }
        )!;
        DeployedObject = deployed.Id;
        _deployable =
            deployed.SceneObject.Get<IDeployable>()
            ?? throw new InvalidOperationException("Deployable Object does not contain a iDeployable component");
        // Only now, since an AbilityDeployable forgets its deployer in Spawned.
        _deployable.Deploy(this);
        return true;
    }

    protected override void Deactivate()
    {
        var ended = _deployable;
        // Cleared before Demolish, which calls back into OnDemolish; that then finds no match and
        // leaves EndTime alone.
        _deployable = null;
        ended?.Demolish();
    }

    private void ShowBlueprint()
    {
        AbilityCaster.AimSensor.Look();
        var place = FindPlace(_deployableBlueprintTemplate);
        var blueprint = Runner.Spawn(
            _deployableBlueprintTemplate,
            place.Position,
            place.Rotation,
            beforeSpawned: instance => instance.Deployer = AbilityCaster.Object.Id
        )!;
        (_deployDetails, ActiveBlueprint) = (null, blueprint.Object.Id);
    }

    private void EndBlueprint()
    {
        if (HasStateAuthority)
        {
            Runner.Despawn(Runner.FindObject(ActiveBlueprint));
            (ActiveBlueprint, _deployDetails) = (default, null);
        }
    }

    /// <summary>On the ground it faces the way its caster does, on a wall away from that.</summary>
    private Pose FindPlace(DeployableBlueprint blueprint)
    {
        // Only the yaw is taken, so looking up or down does not tilt the object.
        var facing = Quaternion.Euler(0, AbilityCaster.Transform.Rotation.EulerAngles.Y);
        // Without a hit the place is the world origin, which the blueprint accepts only if its
        // deployer is in range of it.
        return AbilityCaster.AimSensor.GetClosestLagCompensatedHit(LayerMaskCache.DefaultLayerMask) is not { } hit
                ? new(Vector3.Zero, facing)
            : blueprint.CanBePlacedOnWalls ? new(hit.Point, FromTo(Vector3.UnitY, hit.Normal) * facing)
            : new(hit.Point, facing);
    }

    /// <summary>
    /// The shortest turn from one unit vector to another. From up to a wall normal along X it is 90
    /// degrees about the negative Z axis.
    /// </summary>
    private static Quaternion FromTo(Vector3 from, Vector3 to)
    {
        var axis = Vector3.Cross(from, to);
        // Parallel vectors give no axis to normalise: the same direction needs no turn, the
        // opposite one half a turn about X, which is at right angles to the up vector that
        // FindPlace passes. The clamp keeps rounding from pushing the dot product out of the range
        // of Acos.
        return axis.LengthSquared() < 1e-6f
            ? Vector3.Dot(from, to) > 0
                ? Quaternion.Identity
                : Quaternion.CreateFromAxisAngle(Vector3.UnitX, MathF.PI)
            : Quaternion.CreateFromAxisAngle(axis.Normalized, MathF.Acos(Math.Clamp(Vector3.Dot(from, to), -1, 1)));
    }
}
