using Content.Animations;
using Content.Firearms;
using Content.Rigs;
using Engine;
using Engine.Animation;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace Support;

/// <summary>A match's rig and firearm with no simulation behind them: its outputs are set by hand and shown each frame.</summary>
public sealed class Mannequin : Component
{
    public CharacterStateMachine.Output State = new() { CurrentState = CharacterState.Ready };
    public CharacterMovement.Output Movement;
    public CharacterStance.Output Stance;

    /// <summary>Of the time between two shots; above 1 it does not fire.</summary>
    public float Shot = 2;

    private FirearmStats _stats = new() { FireCooldownDuration = 1 };
    private AnimationOverrideAsset? _work;
    private ThingsInHand _things = null!;
    private CharacterRenderer _rig = null!;
    private ViewContext _view;

    public CharacterAnimationRenderer Renderer { get; private set; } = null!;
    public AnimationMixer Body { get; private set; } = null!;
    public AnimationMixer Firearm { get; private set; } = null!;

    /// <summary>Without a firearm's name it has empty hands, and a hidden firearm as in a match.</summary>
    public static Mannequin Create(string? firearm, ViewContext view = ViewContext.ThirdPersonView, Pose? place = null)
    {
        var design = Arsenal.All.FirstOrDefault(design => design.Name == firearm) ?? Arsenal.All[0];
        var isOwn = view == ViewContext.FirstPersonView;
        var root = new SceneObject("Mannequin");
        root.Transform.LocalPose = place ?? Pose.Identity;
        var rig = root.AddChild(
                (isOwn ? CharacterRigs.FirstPerson : CharacterRigs.ThirdPerson["Tavrin"]).Value.SceneObject.Clone()
            )
            .Require<CharacterRenderer>();
        var model = rig.FirearmParent!.SceneObject.AddChild(FirearmModel.Bare(design, isOwn));
        model.IsActive = firearm is not null;
        if (isOwn)
        {
            model.MakeFirstPerson();
        }

        model.Add<PlayAudioAnimationEventReceiver>();
        var mannequin = root.Add(new Mannequin { Body = rig.AnimPlayer, Firearm = model.Require<AnimationMixer>() });
        mannequin._stats.SingleRoundReload = design.Reload.IsShellByShell;
        (mannequin._view, mannequin._things) = (
            view,
            new(Scope.Build("Mannequin", scope => scope.Register<ObjectPoolRoot>()).Resolve<ObjectPoolRoot>())
        );
        mannequin._rig = rig;
        mannequin.Renderer = AnimationSets.AddRenderer(root, view);
        Application.Current.Scenes.Active.Add(root);
        Register(mannequin.Body, firearm is null ? AnimationSets.None : AnimationSets.OfCharacter(design));
        Register(mannequin.Firearm, firearm is null ? AnimationSets.None : AnimationSets.OfFirearm(design));
        return mannequin;

        void Register(AnimationMixer mixer, ViewSelector<IAnimationAssetContainer> sets)
        {
            var set = sets.GetView(view)!.Result!;
            mannequin.Renderer.AddAnimPlayer(mixer, new(isOwn ? new Animator1PV(set) : new Animator3PV(set)));
        }
    }

    /// <summary>So many seconds into a state, which may have a duration.</summary>
    public Mannequin In(CharacterState state, float time, float? duration = null)
    {
        State = State with { CurrentState = state, TimeSinceEnteredState = time, Duration = duration };
        return this;
    }

    /// <summary>So many seconds into a hold of a button.</summary>
    public Mannequin Working(AnimationOverrideAsset work, float time, float duration)
    {
        _work = work;
        Renderer.ReplaceAnimation(nameof(CharacterState.Interacting), work.ViewAnimations.GetView(_view));
        return In(CharacterState.Interacting, time, duration);
    }

    /// <summary>In metres a second, to the right and forward.</summary>
    public Mannequin Moving(float x, float z, float locomotionTime = 0)
    {
        Movement = Movement with { PlayerRelativeVelocity = new(x, 0, z), LocomotionTime = locomotionTime };
        return this;
    }

    /// <summary>The pitch is in degrees, down being positive.</summary>
    public Mannequin Aiming(float pitch = 0, float sights = 0, float crouch = 0)
    {
        Stance = Stance with
        {
            AimPivotLocalRotation = Quaternion.Euler(pitch, 0),
            AimDownSightsFraction = sights,
            CrouchFraction = crouch,
        };
        return this;
    }

    /// <summary>Without a normal of the ground it hangs from its hips, and nothing holds its feet.</summary>
    protected override void Update()
    {
        var speed = Movement.PlayerRelativeVelocity.Length();
        _rig.Feet?.StandOn(Movement.GroundNormal, Movement.GroundDepth, isStill: speed < 0.1f);
        var shot = new FirearmSimulator.SimulationOutput { TimeSinceLastFireStart = Shot };
        Renderer.RenderFirearmAnimation(Stance, shot, _stats);
        Renderer.RenderCharacterAnimation(State, Movement, Stance);
        _things.Render(_work, _rig, _view, State.TimeSinceEnteredState, State.Duration ?? 0);
    }
}
