/*
 * Binds collections of bags to list presenters and compares the texts on screen, read through
 * Shown, with the expected rows. Templates are built with the Workbench, Show puts a copy on the
 * canvas, and Bind ties it to its models until the binding is disposed. Sorting, reuse of rows,
 * failing rows, empty slots and tabs are covered; some tests step the game before they read, to
 * let pending work happen.
 */
using Engine.Reactive;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.UI;

namespace Game.Tests.Presenters;

public sealed class CollectionTests : IDisposable
{
    private readonly Workbench _bench = new();

    private string Shown => string.Join(' ', _bench.Screen.ShownTexts);

    public void Dispose() => _bench.Dispose();

    [Fact]
    public void A_list_follows_its_collection_in_the_models_order_on_pooled_rows()
    {
        var list = _bench.Show(Workbench.List<BagList>(Workbench.Rect("List")));
        list.SceneObject.AddRect("Footer").Add(new Text { Value = "end" });
        var gold = new Bag("gold", 9);
        // The order here differs from the one shown: rows go by worth, the least first.
        ReactiveCollection<Bag> bags = [gold, new("cash", 1), new("coins", 1)];
        var binding = list.Bind(bags);
        Shown.ShouldBe("cash coins gold end");
        var rows = list.ModelPresenterPairs.Select(pair => pair.Presenter).ToList();

        // Only the bag's worth changes, not the collection, and still its row has to move.
        gold.Worth.Value = 0;
        Shown.ShouldBe("gold cash coins end");

        // One bag replaced, one removed and one added leave three, so the three rows from before
        // have to suffice.
        bags[1] = new Bag("art", 5);
        bags.Remove(gold);
        bags.Add(new Bag("gems", 3));
        Shown.ShouldBe("coins gems art end");
        list.ModelPresenterPairs.Select(pair => pair.Presenter).ShouldBe(rows, ignoreOrder: true);

        binding.Dispose();
        Shown.ShouldBe("end");
    }

    [Fact]
    public void Any_number_of_changes_in_a_frame_costs_one_sort()
    {
        var list = _bench.Show(Workbench.List<CountingList>(Workbench.Rect("List")));
        ReactiveCollection<Bag> bags = [];
        list.Bind(bags);

        bags.Add(new Bag("gold", 2));
        bags.Add(new Bag("cash", 1));
        // With the two additions, twelve changes fall before the next frame. Two bags need one
        // comparison per sort, so a count of 1 means a single sort.
        Enumerable.Range(0, 10).ToList().ForEach(worth => bags[0].Worth.Value = worth);
        _bench.Game.Step(3);

        list.Comparisons.ShouldBe(1);
    }

    [Fact]
    public void A_row_that_fails_is_named_and_the_others_go_on()
    {
        var list = _bench.Show(Workbench.List<BagList>(Workbench.Rect("Loot")));

        list.Bind<Bag[]>([new("cash"), new("dye"), new("gold")]);

        Shown.ShouldBe("cash gold");
        // The row that failed must not stay behind as a third child.
        list.SceneObject.Children.Length.ShouldBe(2);
        _bench.Game.TakeErrors().ShouldBe(["CollectionPresenter Canvas/Loot(Clone) (BagList) failed to Bind dye"]);
    }

    [Fact]
    public void A_list_without_a_template_says_so_once_and_stays_empty()
    {
        var list = _bench.Show(Workbench.Rect("Loot").Add<BagList>());

        // Binding must not throw here; a single error names the field that is not set.
        list.Bind<Bag[]>([new("cash")]);

        _bench.Game.TakeErrors().ShouldBe(["No _subPresenterTemplate: /Canvas/Loot(Clone)"]);
    }

    [Fact]
    public void Empty_slots_fill_up_what_the_models_leave()
    {
        var template = Workbench.List<VanList>(Workbench.Rect("Van"));
        template._minVisibleSlots = 3;
        template._emptySlotTemplate = Workbench.Finish(Workbench.Rect("Slot").Add(new Text { Value = "-" })).Transform;
        ReactiveCollection<Bag> bags = [];
        _bench.Show(template).Bind(bags);

        After(() => { }).ShouldBe("- - -");
        After(() => bags.Add(new Bag("a"))).ShouldBe("a - -");
        // Four bags exceed the minimum of three, so no empty slot is left.
        After(() => "bcd".ToList().ForEach(name => bags.Add(new Bag($"{name}")))).ShouldBe("a b c d");
        After(bags.Clear).ShouldBe("- - -");

        string After(Action change)
        {
            change();
            _bench.Game.Step(3);
            return Shown;
        }
    }

    [Fact]
    public void Tabs_show_the_chosen_group_and_move_on_when_it_empties()
    {
        var root = Workbench.Rect("Tabs");
        var tab = Workbench.Button(Workbench.Rect("Tab")).SceneObject.Add<TabButton>();
        var tabs = _bench.Show(
            root.Add(
                new BagTabs
                {
                    _subPresenterTemplate = Workbench.Finish(tab),
                    _subPresenterParent = root.AddRect("Headers").Transform,
                    _collectionPresenter = Workbench.List<BagList>(root.AddRect("Items")),
                }
            )
        );
        ReactiveCollection<Bag> bags = [new("cash", 0), new("gold", 2), new("coins", 0)];
        using var groups = bags.ReactiveGroupBy(bag => bag.Worth);
        tabs.Bind(groups);
        Shown.ShouldBe("cash coins");

        tabs.ModelPresenterPairs.Single(pair => pair.Model.Key == 2).Presenter.Select();
        Shown.ShouldBe("gold");

        // Gold is the only bag of worth 2, so its group goes with it and the choice has to fall
        // back to key 0.
        bags.RemoveAt(1);
        (tabs.CurrentTabKey.Value, Shown).ShouldBe((0, "cash coins"));
    }

    private sealed class VanList : EmptySlotsCollectionPresenter<Bag, BagRow>;

    private sealed class BagTabs : TabbedGroupCollectionPresenter<int, Bag, TabButton, BagRow>;

    private sealed class CountingList : CollectionPresenter<Bag, BagRow>
    {
        public int Comparisons { get; private set; }

        /// <summary>
        /// Counts the call and leaves the result to the base, so the order stays that of a plain
        /// list.
        /// </summary>
        public override int Compare(Bag? x, Bag? y)
        {
            Comparisons++;
            return base.Compare(x, y);
        }
    }
}
