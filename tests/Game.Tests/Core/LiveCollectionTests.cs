/*
 * Checks the views and summaries derived from a ReactiveCollection: a change to the source, or to
 * a value that an element carries, has to reach them in a fixed order. Most tests write what they
 * hear into _heard as short text and compare the whole list, so order and repeats count as well as
 * content. Bind also reports what is already present, so the list is cleared after binding where
 * just the later changes matter.
 */
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.UI;

namespace Game.Tests.Core;

public sealed class LiveCollectionTests
{
    private readonly List<string> _heard = [];

    [Fact]
    public void A_select_view_is_rebuilt_element_by_element()
    {
        var source = new ReactiveCollection<string>(["a", "b"]);
        using var view = source.ReactiveSelect(all => all.Select(name => name.ToUpperInvariant()));
        Listen(view, "");
        _heard.Clear();

        // The selector takes the whole sequence, so one added element makes the view drop its old
        // results from the back, reset and add them anew.
        source.Add("c");

        _heard.ShouldBe(["-1B", "-0A", "reset", "+0A", "+1B", "+2C"]);
    }

    [Fact]
    public void A_where_view_keeps_arrival_order_and_lets_go_of_an_element_that_no_longer_passes()
    {
        var (limit, source) = (10, new ReactiveCollection<int>([1, 20, 2]));
        using var view = source.ReactiveWhere(value => value < limit);

        source[0] = 3;
        view.ShouldBe([2, 3]);
        // From here no value passes. The 2 must still leave the view with the source, while the 3
        // stays, because the predicate is not run again for elements left alone.
        limit = 0;
        source.Remove(2);

        view.ShouldBe([3]);
        Should.Throw<InvalidOperationException>(() => view.Add(4));
    }

    [Fact]
    public void An_element_moves_between_groups_with_its_key()
    {
        var keys = new Dictionary<string, ReactiveProperty<int>>
        {
            ["x"] = new(1),
            ["y"] = new(1),
            ["z"] = new(2),
        };
        var source = new ReactiveCollection<string>(keys.Keys);
        using var view = source.ReactiveGroupBy(name => keys[name]);
        view.Bind(
            added =>
            {
                _heard.Add($"+group{added.Value.Key}");
                Listen(added.Value.Collection, $"{added.Value.Key}:");
            },
            removed => _heard.Add($"-group{removed.Value.Key}"),
            _ => { },
            () => { }
        );
        _heard.Clear();

        keys["y"].Value = 3;
        // The key is the same as before, so this forced notice must add nothing to _heard.
        keys["y"].SetValueAndForceNotify(3);
        keys["x"].Value = 2;

        _heard.ShouldBe(["+group3", "1:-1y", "3:+0y", "1:-0x", "-group1", "2:+1x"]);
        source.Clear();
        // An element that has left the source must no longer be followed, or a group 9 would
        // appear here.
        keys["z"].Value = 9;
        view.ShouldBeEmpty();
    }

    [Fact]
    public void Summaries_follow_elements_and_their_values()
    {
        var (mail, news) = (new ReactiveProperty<int>(2), new ReactiveProperty<int>(3));
        var pips = new ReactiveCollection<IObservable<int>>([mail, news]);
        using var sum = pips.Sum().Subscribe(total => _heard.Add($"{total}"));
        using var any = pips.ObserveAny(pip => pip == news).Subscribe(has => _heard.Add($"{has}"));

        mail.Value = 4;
        pips.Remove(news);
        news.Value = 100;
        pips.Clear();

        // The sum runs 2+3=5, 4+3=7, 4 and 0. The 100 leaves no trace because news had been
        // removed by then.
        _heard.ShouldBe(["5", "True", "True", "7", "4", "False", "0", "False"]);
    }

    private void Listen<T>(IReadOnlyReactiveCollection<T> collection, string label) =>
        collection.Bind(
            added => _heard.Add($"{label}+{added.Index}{added.Value}"),
            removed => _heard.Add($"{label}-{removed.Index}{removed.Value}"),
            _ => _heard.Add($"{label}replace"),
            () => _heard.Add($"{label}reset")
        );
}
