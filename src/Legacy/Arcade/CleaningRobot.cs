/*
 * Runs a small robot through a brain whose definition is loaded as text. Start registers the names
 * Sweep, Charge and BatteryBelow, creates and activates the brain, and starts Think, which ticks
 * the manager with the time that has passed. Both behaviours drive the body through GoTo and
 * change Battery; the desire reads Battery and sets how much it wants its way. Battery is
 * therefore the state through which sweeping and charging influence each other.
 */
using Engine.Async;
using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;
using Legacy.Brains;
using Legacy.Brains.Nodes;
using Legacy.Brains.Trees;

namespace Legacy.Arcade;

/// <summary>Sweeps the office until its battery is low, and then charges. What it wants is written in an XML file.</summary>
public sealed class CleaningRobot : Component
{
    private const float Reach = 1.1f;
    private const float Speed = 0.8f;

    [Serialized]
    internal Transform _body = null!;

    [Serialized]
    internal Sign _sign = null!;

    /// <summary>
    /// Holds one definition, filed under the Drone type, and CreateBrain in Start has to ask for
    /// that same type. The text is loaded while the component is constructed, so Resources.Current
    /// must be set by then.
    /// </summary>
    private readonly BrainManager _manager = new([
        new() { m_Type = EnemyType.Drone, m_TextAsset = Resources.Current.Load<TextAsset>("Brains/CleaningRobot") },
    ]);
    private RobotBrain _brain = null!;

    /// <summary>0 to 1.</summary>
    public float Battery { get; private set; } = 1;

    [Corner(x: 28, z: 1.5f, yaw: 180)]
    public static void RobotSweeper(SceneObject corner)
    {
        corner.AddBox("Charger", new(0, 0.25f, 1.35f), new(0.5f, 0.5f, 0.12f), 0x2E6A4A, glow: 0.5f);
        var body = corner.AddBox("SweeperBody", new(0, 0.09f, 0), new(0.4f, 0.14f, 0.4f), 0xD8DCE0);
        body.SceneObject.AddBox("SweeperEye", new(0, 0.08f, 0.12f), new(0.18f, 0.02f, 0.04f), 0x40E0FF, glow: 6);
        corner.Add(
            new CleaningRobot
            {
                _body = body.Transform,
                _sign = corner.AddSign("", new(0, 0.7f, 1.35f), 0.12f, 0x60FF90),
            }
        );
    }

    protected override void Start()
    {
        // The names are registered before the brain is created, so that the manager knows them
        // when it needs them. They have to match those in the XML file.
        _manager.RegisterCustomBehavior("Sweep", (parameters, _) => new Sweep(this, parameters));
        _manager.RegisterCustomBehavior("Charge", (_, _) => new Charge(this));
        _manager.RegisterCustomDesire("BatteryBelow", (parameters, _) => new BatteryBelow(this, parameters));
        _brain = _manager.CreateBrain<RobotBrain, RobotMemory>(EnemyType.Drone, TeamAIDefs.Side.Neutral);
        _manager.ActivateBrain(_brain);
        _manager.StartBrainTicking();
        StartRoutine(Think());
    }

    protected override void OnDestroy() => _manager.ReleaseAll();

    private IEnumerable<Wait> Think()
    {
        // Time is measured from pass to pass instead of taken from one frame, because the
        // manager's own waits below can stretch a pass over several frames. If one takes three
        // frames of 0.02 seconds, the next tick is given all of that time and the robot loses
        // none.
        for (var last = Clock.Time; ; )
        {
            yield return Wait.NextFrame;
            var (now, passed) = (Clock.Time, Clock.Time - last);
            last = now;
            foreach (var wait in _manager.TickAllBrains(passed))
            {
                yield return wait;
            }
        }
    }

    /// <summary>True when it is there.</summary>
    private bool GoTo(Vector3 place, float seconds)
    {
        // The body's height is dropped before the subtraction, so with a place at height 0 the way
        // is flat and the body keeps its 0.09 above the floor.
        var way = place - _body.LocalPosition with { Y = 0 };
        var step = Speed * seconds;
        // Within one step counts as there, and the body stays where it is: at 0.02 seconds a step
        // is 0.016. This also keeps a way of zero length from being normalized below.
        if (way.Length() <= step)
        {
            return true;
        }

        _body.LocalPosition += Vector3.Normalize(way) * step;
        _body.LocalRotation = Quaternion.LookRotation(way);
        return false;
    }

    /// <summary>
    /// Remembers nothing of its own; the battery and the place live in the component and its
    /// behaviours.
    /// </summary>
    internal sealed class RobotMemory(TeamAIDefs.Side inSide) : Memory(inSide)
    {
        public override void Initialize() { }

        public override void Release() { }
    }

    internal sealed class RobotBrain(EnemyType inType, RobotMemory inMemory) : BrainBase<RobotMemory>(inMemory)
    {
        public override bool IsAlive => true;

        public override string ToString() => $"{inType} {GetID()}";
    }

    /// <summary>
    /// Base of both behaviours. Activation writes the name on the charger's sign, and a subclass
    /// supplies just the tick.
    /// </summary>
    private abstract class Work(CleaningRobot robot, string name) : IBehavior
    {
        protected CleaningRobot Robot => robot;

        public void OnCreate() { }

        public void OnActivate() => robot._sign.Text = name;

        public void OnDeactivate() { }

        public void OnDestroy() { }

        public abstract void OnTick(float inBrainDeltaTime);
    }

    private sealed class Sweep(CleaningRobot robot, IReadOnlyDictionary<string, string> parameters)
        : Work(robot, "sweeping")
    {
        /// <summary>
        /// Charge used per second: 0.05 would empty a full battery in 20 seconds. Unlike the level
        /// in BatteryBelow, it is read without a fallback.
        /// </summary>
        private readonly float _use = FactoryDefs.GetParameter<float>("ParameterUse", parameters);
        /// <summary>
        /// Starts as the middle of the floor, so the first sweep heads there before any random
        /// place is drawn.
        /// </summary>
        private Vector3 _place;

        public override void OnTick(float inBrainDeltaTime)
        {
            Robot.Battery -= _use * inBrainDeltaTime;
            if (Robot.GoTo(_place, inBrainDeltaTime))
            {
                var random = Robot.Application.Random;
                _place = new(random.Range(-Reach, Reach), 0, random.Range(-Reach, Reach));
            }
        }
    }

    private sealed class Charge(CleaningRobot robot) : Work(robot, "charging")
    {
        private const float SecondsToFill = 4;

        public override void OnTick(float inBrainDeltaTime)
        {
            // At z = 1.1 the front of the body, 0.2 ahead of its centre, meets the charger's face
            // at 1.29. Battery rises once GoTo reports arrival, not on the way.
            if (Robot.GoTo(new(0, 0, Reach), inBrainDeltaTime))
            {
                Robot.Battery += inBrainDeltaTime / SecondsToFill;
            }
        }
    }

    /// <summary>Wanted from a low level on until it is full.</summary>
    private sealed class BatteryBelow(CleaningRobot robot, IReadOnlyDictionary<string, string> parameters) : DesireBase
    {
        private readonly float _level = FactoryDefs.GetParameterOptional("ParameterLevel", parameters, 0.5f);

        public override void OnTick(float inBrainDeltaTime)
        {
            // Between the level and full the last answer stands, which keeps the robot from
            // switching back and forth at the threshold. With a level of 0.5, 0.49 gives 2, and
            // 0.7 on the way up is still 2; full gives 0, and 0.7 on the way down is still 0.
            if (robot.Battery < _level || robot.Battery >= 1)
            {
                m_ActualDesirability = robot.Battery < _level ? 2 : 0;
            }
        }
    }
}
