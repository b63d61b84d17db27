/*
 * Checks the order in which behaviours tick, publish and render, and how that order is worked out
 * from TickAfter and TickBefore. The first two tests run a session without clients and read the
 * result from a shared list or a counter. The last one gives TickOrder.Sort two types whose rules
 * contradict each other and looks at the message.
 */
using Engine.Net;

namespace Engine.Tests.Net;

public sealed class TickOrderTests
{
    [Fact]
    public void Behaviours_tick_type_by_type_even_where_the_type_between_them_is_absent_and_all_publish_before_any_renders()
    {
        using var session = TestSession.Start(new() { Mode = GameMode.Single });
        var order = new List<string>();
        foreach (var noter in new Noter[] { new Aim(), new Stats(), new Aim(), new Stats() })
        {
            // Puts the shared list in place before the behaviour is added, so that no entry goes
            // to a list of its own.
            noter.Order = order;
            session.Host.Game.Create().Add(noter);
        }

        session.Step();

        string.Join(' ', order).ShouldBe("Stats Stats Aim Aim published published rendered rendered");
    }

    [Fact]
    public void Whoever_pauses_his_rendering_is_rendered_again_in_the_very_frame_in_which_he_resumes()
    {
        using var session = TestSession.Start(new() { Mode = GameMode.Single });
        var lamp = session.Host.Game.Create().Add(new Lamp());
        session.Step();
        session.Step();
        // Two frames but one showing, since the lamp pauses itself while it renders.
        lamp.TimesShown.ShouldBe(1);

        lamp.Switch();
        session.Step();
        session.Step();

        // Rendered in the first frame after Switch and paused again by that rendering, so the
        // second frame adds nothing.
        lamp.TimesShown.ShouldBe(2);
    }

    [Fact]
    public void A_circle_of_rules_is_named() =>
        Should
            .Throw<InvalidOperationException>(() => TickOrder.Sort([typeof(Hen), typeof(Egg)]))
            .Message.ShouldContain("Egg after Hen after Egg");

    private abstract class Noter : SimulationBehaviour
    {
        public List<string> Order { get; set; } = [];

        protected override void Tick() => Order.Add(GetType().Name);
    }

    private sealed class Lamp : SimulationBehaviour
    {
        public int TimesShown { get; private set; }

        public void Switch() => ResumeRendering();

        protected override void Render()
        {
            TimesShown++;
            PauseRendering();
        }
    }

    private sealed class Aim : Noter
    {
        protected override void PublishOutputs() => Order.Add("published");
    }

    /// <summary>
    /// The test adds no Movement. It is the one link between the other two, Stats before Movement
    /// before Aim, so the rules must hold through a type that is absent.
    /// </summary>
    [TickAfter(typeof(Stats))]
    [TickBefore(typeof(Aim))]
    private sealed class Movement : Noter;

    private sealed class Stats : Noter
    {
        protected override void Render() => Order.Add("rendered");
    }

    /// <summary>
    /// Both rules name Egg, so Hen alone closes the circle.
    /// </summary>
    [TickAfter(typeof(Egg))]
    [TickBefore(typeof(Egg))]
    private sealed class Hen;

    private sealed class Egg;
}
