using Engine.Content;
using Legacy.Arcade;
using Legacy.Brains;
using Legacy.Brains.Nodes;
using static Legacy.Brains.TeamAIDefs;

namespace Legacy.Tests.Brains;

public sealed class BrainTests : IDisposable
{
    private readonly TestApplication _test = new();
    private readonly Dictionary<string, int> _wishes = [];
    private readonly List<string> _events = [];

    public void Dispose() => _test.Dispose();

    [Fact]
    public void A_selector_runs_what_is_wanted_most()
    {
        var (manager, brain) = Create("Selector", "A", "B");
        Think(manager, ("A", 0), ("B", 0)).ShouldBe("");
        Think(manager, ("A", 3), ("B", 5)).ShouldBe("+B B");
        Think(manager, ("A", 6), ("B", 5)).ShouldBe("-B +A A");
        Think(manager, ("A", 0), ("B", 0)).ShouldBe("A");
        manager.DeactivateBrain(brain);
        Taken().ShouldBe("-A");
    }

    [Fact]
    public void A_parallel_runs_all_that_is_wanted()
    {
        var (manager, _) = Create("Parallel", "A", "B", "C");
        Think(manager, ("A", 1), ("B", 0), ("C", 2)).ShouldBe("+A +C A C");
        Think(manager, ("A", 0), ("B", 1), ("C", 2)).ShouldBe("-A +B B C");
    }

    [Fact]
    public void Each_step_of_a_pass_ticks_one_brain_until_one_is_destroyed()
    {
        var (manager, first) = Create("Parallel", "A");
        _wishes["A"] = 1;
        var others = Enumerable.Range(0, 2).Select(_ => Add(manager)).ToList();
        using var pass = manager.TickAllBrains(1).GetEnumerator();
        pass.MoveNext().ShouldBeTrue();
        pass.MoveNext().ShouldBeTrue();
        Taken().ShouldBe("+A A +A A");
        manager.DestroyBrain(first);
        pass.MoveNext().ShouldBeFalse();
        Think(manager).ShouldBe("-A A +A A");

        manager.DestroyBrain(first);
        _test.TakeErrors().ShouldHaveSingleItem().ShouldStartWith("Invalid Brain to destroy: ");
        (manager.GetBrainInternalIndex(first), manager.GetBrainInternalIndex(others[1])).ShouldBe((-1, 1));
        manager.StopBrainTicking();
        manager.TickAllBrains(1).ShouldBeEmpty();
    }

    [Theory]
    [InlineData("", "Invalid configuration file: More root elements!")]
    [InlineData(
        """<Behavior Type="Selector"/><Behavior Type="Selector"/>""",
        "Invalid configuration file: More root elements!"
    )]
    [InlineData(
        """<Behavior Type="Selector"><Desire Type="True"/></Behavior>""",
        "Invalid number of childs (has to be 1)!"
    )]
    [InlineData("<Behaviour/>", "Invalid node type: Behaviour")]
    [InlineData("""<Behavior Type="Fly"/>""", "Invalid/Unknown behavior: Fly")]
    [InlineData(
        """<Behavior Type="Selector"><Desire><Behavior Type="Selector"/></Desire></Behavior>""",
        "Invalid/Unknown desire: "
    )]
    public void A_wrong_definition_says_what_is_wrong(string definition, string expected)
    {
        var manager = new BrainManager([new() { m_Type = EnemyType.Drone, m_TextAsset = new(definition) }]);
        Should.Throw<Exception>(() => Add(manager, EnemyType.Drone)).Message.ShouldBe(expected);
        Should
            .Throw<Exception>(() => Add(manager, EnemyType.Sensor))
            .Message.ShouldBe("Failed to create Brain: Sensor|Zombies");
        manager.GetBrainList().ShouldBeEmpty();
    }

    [Fact]
    public void Only_a_wish_can_be_below_a_behaviour()
    {
        var text = new TextAsset("""<Behavior Type="Do"><Behavior Type="Selector"/></Behavior>""");
        var manager = new BrainManager([new() { m_Type = EnemyType.Drone, m_TextAsset = text }]);
        manager.RegisterCustomBehavior("Do", (_, _) => new Deed(_events, ""));
        Should.Throw<InvalidCastException>(() => Add(manager, EnemyType.Drone));
    }

    [Fact]
    public void A_brain_that_fails_does_not_keep_the_others_from_thinking()
    {
        var (manager, _) = Create("Parallel", "A");
        Add(manager);
        _wishes.Clear();
        Think(manager).ShouldBe("");
        var errors = _test.TakeErrors();
        errors.Count.ShouldBe(2);
        errors[0].ShouldStartWith("The given key 'A' was not present in the dictionary.\r\n");
    }

    [Fact]
    public void A_definition_that_has_itself_in_it_comes_to_an_end()
    {
        Resources.Current.Add(
            "Loop",
            new TextAsset("""<Desire Type="True"><Behavior Type="Parallel">$$Loop$$</Behavior></Desire>""")
        );
        var text = new TextAsset("""<Behavior Type="Parallel">$$Loop$$</Behavior>""");
        var manager = new BrainManager([new() { m_Type = EnemyType.Drone, m_TextAsset = text }]);
        Add(manager, EnemyType.Drone).GetID().ToString().ShouldBe("[1|Zombies]");
    }

    [Fact]
    public void Only_who_has_locked_a_resource_may_write_it()
    {
        var (resource, owner, other, heard) = (new ResourceInstance<int>(), new DesireTrue(), new DesireTrue(), 0);
        resource.OnValueChanged += _ => heard++;
        resource.TryToLock(owner).ShouldBeTrue();
        resource.TryToLock(other).ShouldBeFalse();
        Should.Throw<InvalidOperationException>(() => resource.SetValue(1, other));
        resource.SetValue(0, owner);
        heard.ShouldBe(0);
        resource.SetValue(4, owner);
        (heard, resource.TryToSetResourceTo(4, other), resource.TryToSetResourceTo(5, other)).ShouldBe(
            (1, true, false)
        );
        resource.Unlock(owner);
        (resource.TryToSetResourceTo(5, other), resource.IsLocked, resource.GetValue()).ShouldBe((true, false, 5));
    }

    [Theory]
    [InlineData(Side.Zombies, Side.Team1, false)]
    [InlineData(Side.Team1, Side.Zombies, true)]
    [InlineData(Side.Zombies, Side.Drones, true)]
    [InlineData(Side.Neutral, Side.Team2, false)]
    [InlineData(Side.Team2SoloAI, Side.Team1AI, true)]
    public void Sides_know_their_enemies(Side side, Side other, bool expected) =>
        GetEnemiesOfSide(side).Contains(other).ShouldBe(expected);

    [Fact]
    public void The_robot_of_the_arcade_charges_when_it_has_to()
    {
        var corner = _test.Application.Scenes.Active.Add(Corner.Of(CleaningRobot.RobotSweeper).Build());
        var (robot, sign) = (corner.Require<CleaningRobot>(), corner.GetInChildren<Sign>()!);
        _test.Pass(2);
        sign.Text.ShouldBe("sweeping");
        _test.Pass(6);
        (sign.Text, robot.Battery < 0.35f).ShouldBe(("charging", true));
        _test.StepUntil(() => sign.Text == "sweeping", 10);
        robot.Battery.ShouldBeGreaterThan(0.9f);
    }

    private static IBrain Add(BrainManager manager, EnemyType type = EnemyType.Cannibal)
    {
        var brain = manager.CreateBrain<TestBrain, TestMemory>(type, Side.Zombies);
        manager.ActivateBrain(brain);
        return brain;
    }

    private (BrainManager, IBrain) Create(string kind, params string[] wishes)
    {
        var desires = wishes.Select(wish =>
            $"""<Desire Type="Wish" ParameterName="{wish}"><Behavior Type="Do" MyParameter1="{wish}" /></Desire>"""
        );
        var text = $"""<Behavior Type="{kind}">{string.Concat(desires)}</Behavior>""";
        var manager = new BrainManager([new() { m_Type = EnemyType.Cannibal, m_TextAsset = new(text) }]);
        manager.RegisterCustomDesire("Wish", (parameters, _) => new Wish(_wishes, parameters["ParameterName"]));
        manager.RegisterCustomBehavior("Do", (parameters, _) => new Deed(_events, parameters["MyParameter1"]));
        Array.ForEach(wishes, wish => _wishes[wish] = 0);
        manager.StartBrainTicking();
        return (manager, Add(manager));
    }

    private string Think(BrainManager manager, params (string Name, int Amount)[] wishes)
    {
        Array.ForEach(wishes, wish => _wishes[wish.Name] = wish.Amount);
        foreach (var _ in manager.TickAllBrains(1)) { }

        return Taken();
    }

    private string Taken()
    {
        var events = string.Join(' ', _events);
        _events.Clear();
        return events;
    }

    private sealed class TestMemory(Side inSide) : Memory(inSide)
    {
        public override void Initialize() { }

        public override void Release() { }
    }

    private sealed class TestBrain(EnemyType inType, TestMemory inMemory) : BrainBase<TestMemory>(inMemory)
    {
        public override bool IsAlive => inType != EnemyType.Empty;
    }

    private sealed class Wish(Dictionary<string, int> wishes, string name) : DesireBase
    {
        public override void OnTick(float inBrainDeltaTime) => m_ActualDesirability = wishes[name];
    }

    private sealed class Deed(List<string> events, string name) : IBehavior
    {
        public void OnCreate() { }

        public void OnActivate() => events.Add($"+{name}");

        public void OnDeactivate() => events.Add($"-{name}");

        public void OnDestroy() { }

        public void OnTick(float inBrainDeltaTime) => events.Add(name);
    }
}
