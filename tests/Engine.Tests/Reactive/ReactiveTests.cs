/*
 * Checks reactive properties, collections and timed streams by what their subscribers hear. Every
 * test writes into the one list _heard and compares it in full, so the order between different
 * subscriptions counts as much as the values. xUnit makes a new instance per test, which keeps the
 * list from carrying over.
 */
using System.Reactive.Linq;
using System.Reactive.Subjects;
using Engine.Reactive;

namespace Engine.Tests.Reactive;

public sealed class ReactiveTests
{
    private readonly List<object> _heard = [];

    [Fact]
    public void A_property_tells_its_value_at_once_and_then_only_changes()
    {
        var cash = new ReactiveProperty<int>(5);
        IDisposable? later = null;
        cash.Subscribe(value => _heard.Add(value), () => _heard.Add("done"));
        // Runs before the third subscriber. At 7 it disposes that subscription while the value is
        // still being handed out, so "later 7" must not appear. On subscribing, later is still
        // null and nothing happens.
        cash.Subscribe(_ => later?.Dispose());
        later = cash.Subscribe(value => _heard.Add($"later {value}"));

        cash.Value = 5;
        cash.Value = 7;
        cash.SetValueAndForceNotify(7);
        cash.Dispose();
        // Setting a value after disposal neither throws nor reaches anyone.
        cash.Value = 9;

        _heard.ShouldBe([5, "later 5", 7, 7, "done"]);
    }

    [Fact]
    public void A_derived_property_holds_on_to_its_source_only_while_it_is_observed()
    {
        var cash = new BehaviorSubject<int>(5);
        var isRich = cash.Select(value => value > 6).ToDerivedProperty();

        using (isRich.Subscribe(value => _heard.Add(value)))
        {
            cash.OnNext(6);
            cash.OnNext(7);
        }

        // Nobody observes the derived property now, yet reading Value below must give false for 1.
        // The read must also leave no observer behind on the source.
        cash.OnNext(1);
        _heard.ShouldBe([false, true]);
        (isRich.Value, cash.HasObservers).ShouldBe((false, false));
    }

    [Fact]
    public void A_collection_tells_each_change_and_then_its_count()
    {
        var crew = new ReactiveCollection<string>(["Ada"]);
        crew.ObserveAdd().Subscribe(change => _heard.Add($"+{change.Index}{change.Value}"));
        crew.ObserveRemove().Subscribe(change => _heard.Add($"-{change.Index}{change.Value}"));
        crew.ObserveReplace().Subscribe(change => _heard.Add($"{change.OldValue}>{change.NewValue}"));
        crew.ObserveReset().Subscribe(_ => _heard.Add("reset"));
        crew.ObserveCountChanged(notifyCurrentCount: true).Subscribe(count => _heard.Add(count));

        crew.Add("Bo");
        crew[0] = "Cy";
        // Nobody listens for moves here, so this adds no word: a move must not pass for a removal
        // and an addition. It puts "Cy" at index 1, which the next removal reports.
        crew.Move(0, 1);
        crew.Remove("Cy");
        crew.Clear();

        _heard.ShouldBe([1, "+1Bo", 2, "Ada>Cy", "-1Cy", 1, "reset", 0]);
    }

    [Fact]
    public void Timed_streams_run_on_the_frames_of_the_application()
    {
        using var test = new TestApplication();
        var typed = new Subject<string>();
        typed.Debounce(TimeSpan.FromSeconds(2)).Subscribe(text => _heard.Add($"saved {text}"));
        typed.DebounceFrames().Subscribe(text => _heard.Add($"shown {text}"));
        // Declared after the application and therefore disposed before it.
        using var clock = Streams.Interval(TimeSpan.FromSeconds(1)).Subscribe(count => _heard.Add(count));

        typed.OnNext("v");
        typed.OnNext("va");
        test.Pass(1.5f);
        typed.OnNext("vault");
        // Time now reaches 3.7 seconds. The clock has ticked at 1, 2 and 3, and "vault", typed at
        // 1.5, is saved at 3.5. The earlier texts were replaced before their two seconds were
        // over.
        test.Pass(2.2f);

        _heard.ShouldBe(["shown va", 0L, "shown vault", 1L, 2L, "saved vault"]);
    }
}
