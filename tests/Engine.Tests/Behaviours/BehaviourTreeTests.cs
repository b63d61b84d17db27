/*
 * Runs behaviour trees of small recording tasks and compares what they wrote, tick by tick, with
 * an expected line. Do makes a Deed, Hire starts a tree on a new scene object that also carries a
 * Diary, and the deeds write to that Diary as their agent. Each Think advances the tree by 0.2
 * seconds, then returns the lines written since the last one and empties the list.
 */
using Engine.Behaviours;
using Engine.Content;
using Engine.Scenes;
using static Engine.Behaviours.Trees;

namespace Engine.Tests.Behaviours;

public sealed class BehaviourTreeTests : IDisposable
{
    private static readonly Variable<bool> Alarm = new("Alarm");

    private readonly TestApplication _test = new();

    [Fact]
    public void A_guard_leaves_his_round_for_an_alarm_and_begins_it_anew_afterwards()
    {
        var tree = BehaviourTree.Of(
            "Guard",
            Priorities(While(new Is { _flag = Alarm }, Do("chase", 99)), Sequence(Do("plan"), Do("walk", 99)))
        );
        // Both run the same tree object, so the colleague's undisturbed walk shows that progress
        // and blackboard belong to the owner and not to the tree.
        var (guard, colleague) = (Hire(tree), Hire(tree));

        guard.Think().ShouldBe("+plan plan -plan +walk walk");
        colleague.Think();
        guard.Mind.Blackboard.Set(Alarm, true);
        guard.Think().ShouldBe("+chase chase !walk");
        colleague.Think().ShouldBe("walk");
        // The colleague's blackboard never had the alarm set, so restoring its save into the
        // guard's ends the alarm there. The sequence then begins at plan again instead of resuming
        // the walk.
        guard.Mind.Blackboard.Restore(colleague.Mind.Blackboard.Save());
        guard.Think().ShouldBe("!chase +plan plan -plan +walk walk");
    }

    [Theory]
    [InlineData("selector", "+a a -a +b b|b -b")]
    [InlineData("parallel", "+a a -a +b b|b -b")]
    [InlineData("race", "+a a +b b|a -a !b")]
    [InlineData("repeat", "+a a -a|+a a -a +b b -b")]
    [InlineData("wait", "|+a a -a")]
    public void Nodes_give_their_children_their_turns(string kind, string twoTicks)
    {
        // The bar in the expected text parts the two ticks. In "selector", Not turns the success
        // of a into a failure, so b gets its turn in the same tick, and c stays silent because b
        // succeeds. "repeat" plays one round per tick, and "wait" uses up the first tick, which
        // therefore writes nothing.
        var root = kind switch
        {
            "selector" => Selector(Not(Do("a")), Do("b", 2), Do("c")),
            "parallel" => Parallel(Do("a"), Do("b", 2)),
            "race" => Race(Do("a", 2), Do("b", 9)),
            "repeat" => Sequence(Repeat(Do("a"), times: 2), Do("b")),
            _ => Sequence(Wait(0.2f), Do("a")),
        };
        var guard = Hire(BehaviourTree.Of(kind, root));

        $"{guard.Think()}|{guard.Think()}".ShouldBe(twoTicks);
    }

    [Fact]
    public void A_broken_task_is_logged_and_stopped_and_the_tree_goes_on()
    {
        var guard = Hire(BehaviourTree.Of("Guard", Selector(Do("unready"), Do("throw", 9), Do("idle"))));

        // The unready task leaves no line because it is never started, while the throwing one has
        // started and so is interrupted before the selector moves on.
        guard.Think().ShouldBe("+throw !throw +idle idle -idle");
        guard.Think();

        // Two ticks log three errors: the refusal from Init once, and the exception in each tick.
        _test.TakeErrors().Select(error => error.Contains("no seeker")).ShouldBe([true, false, false]);
    }

    [Fact]
    public void A_paused_tree_stands_still_and_a_switch_interrupts_it()
    {
        var guard = Hire(BehaviourTree.Of("Calm", Do("walk", 99)));
        guard.Think();

        guard.Mind.Pause();
        // The line comes from the Pause hook; the tick itself adds nothing to it.
        guard.Think().ShouldBe("pause");
        guard.Mind.Switch(BehaviourTree.Of("Loud", Do("fight", 99)));

        guard.Think().ShouldBe("!walk +fight fight");
    }

    public void Dispose() => _test.Dispose();

    private static Deed Do(string name, int ticks = 1) => new() { _name = name, _ticks = ticks };

    private Diary Hire(BehaviourTree tree)
    {
        var diary = _test.Create("Guard").Add<Diary>();
        diary.SceneObject.Add(new BehaviourTreeOwner { _tree = tree }).StartTree();
        return diary;
    }

    private sealed class Diary : Component
    {
        public List<string> Lines { get; } = [];
        public BehaviourTreeOwner Mind => SceneObject.Require<BehaviourTreeOwner>();

        public string Think()
        {
            Mind.Tick(0.2f);
            var lines = string.Join(' ', Lines);
            Lines.Clear();
            return lines;
        }
    }

    private sealed class Is : ConditionTask<Diary>
    {
        [Serialized]
        internal Parameter<bool> _flag = new();

        protected override bool Check() => _flag.Value;
    }

    /// <summary>Writes + when it starts, its name for each update, - when it ends and ! when it is interrupted.</summary>
    private sealed class Deed : ActionTask<Diary>
    {
        [Serialized]
        internal string _name = "";

        [Serialized]
        internal int _ticks;

        private int _left;

        /// <summary>
        /// A returned text refuses the task and ends up in the log; null means that it is ready.
        /// </summary>
        protected override string? Init() => _name == "unready" ? "no seeker" : null;

        protected override void Start()
        {
            // The count is set at each start, so a deed that is run again, as under Repeat, lasts
            // its full number of ticks.
            _left = _ticks;
            Agent.Lines.Add($"+{_name}");
        }

        protected override void Update()
        {
            // The exception is thrown while the argument is being worked out, before Add is
            // called, so a failing update leaves no line.
            Agent.Lines.Add(_name == "throw" ? throw new InvalidOperationException("Three safes") : _name);
            // Needs at least 1 tick: from 0 the count would go to -1, miss the comparison and keep
            // the task running.
            if (--_left == 0)
            {
                End(success: true);
            }
        }

        protected override void Stop(bool interrupted) => Agent.Lines.Add($"{(interrupted ? '!' : '-')}{_name}");

        protected override void Pause() => Agent.Lines.Add("pause");
    }
}
