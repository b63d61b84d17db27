using System.Reactive.Disposables;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;

namespace Game.Tests.PlayerData;

public sealed class ItemContentTests
{
    [Fact]
    public void A_nested_drop_table_shares_out_its_weight_and_must_not_contain_itself()
    {
        DropTableConfig inner = new() { Id = "Inner", Entries = [new("A", 1, 0.5f), new("B", 3)] };
        DropTableConfig outer = new() { Id = "Outer", Entries = [new("Inner", 2, 0.5f), new("C", 2)] };
        Dictionary<ShortId, DropTableConfig> tables = new() { ["Inner"] = inner, ["Outer"] = outer };

        var flat = outer.ToDropTable(tables);

        flat.ItemIds.Zip(flat.CumulativeWeights, flat.DropRates)
            .ShouldBe([("A", 0, 0.25f), ("B", 0.125f, 0.5f), ("C", 0.5f, 1)]);
        inner.Entries = [new("Outer", 1)];
        Should.Throw<InvalidOperationException>(() => outer.ToDropTable(tables));
    }

    [Fact]
    public void An_item_view_shows_a_component_as_long_as_the_item_has_it()
    {
        using var game = new TestApplication();
        var view = game.Create().Add<ComponentCollectionPresenter>();
        var badge = game.Create().Add<LevelBadge>();
        badge.SceneObject.SetParent(view.SceneObject);
        badge.SceneObject.IsActive = false;
        var (first, second) = (new UpgradableInventoryComponent(), new UpgradableInventoryComponent());
        var item = new InventoryInstance { Components = { new GuidComponent(), first } };

        var binding = view.Bind(item);
        badge.Shown.ShouldBeSameAs(first);
        item.Components[1] = second;
        badge.Shown.ShouldBeSameAs(second);
        item.Components.RemoveAt(1);
        badge.Shown.ShouldBeNull();
        item.Components.Add(first);
        badge.Shown.ShouldBeSameAs(first);
        binding.Dispose();
        badge.Shown.ShouldBeNull();
    }

    private sealed class LevelBadge : InventoryComponentPresenter<UpgradableInventoryComponent>
    {
        public UpgradableInventoryComponent? Shown { get; private set; }

        protected override IEnumerable<IDisposable> BindComponent(UpgradableInventoryComponent component)
        {
            Shown = component;
            yield return Disposable.Create(() => Shown = null);
        }
    }
}
