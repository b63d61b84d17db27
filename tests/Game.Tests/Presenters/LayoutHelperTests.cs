/*
 * Checks three layout components by what reaches the screen: one shows only the members under one
 * parent, one guards the width of a text, and one lays a rectangle over another. The tests change
 * parents, text or scale and then read texts or sizes.
 */
using Content.Ui;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI;

namespace Game.Tests.Presenters;

public sealed class LayoutHelperTests : IDisposable
{
    private readonly Workbench _bench = new();

    public void Dispose() => _bench.Dispose();

    [Fact]
    public void Only_what_is_under_the_first_active_parent_shows_as_parents_come_and_go()
    {
        var root = Workbench.Rect("Badges");
        var (offer, gift) = (root.AddRect("Offer"), root.AddRect("Gift"));
        // The order of the array decides: Sale comes first, so what is under Offer shows, and New
        // stays hidden although Gift is active too.
        root.Add(
            new MutuallyExclusiveTransforms
            {
                _transforms = [Badge(offer, "Sale"), Badge(gift, "New"), Badge(offer, "Ends")],
            }
        );
        _bench.Screen.Root.AddChild(root);
        _bench.Screen.ShownTexts.ShouldBe(["Sale", "Ends"]);

        offer.IsActive = false;
        _bench.Screen.ShownTexts.ShouldBe(["New"]);

        offer.IsActive = true;
        _bench.Screen.ShownTexts.ShouldBe(["Sale", "Ends"]);

        static Transform Badge(SceneObject parent, string word) => parent.Words(word).Transform;
    }

    [Fact]
    public void A_text_that_insists_keeps_its_width_in_a_crowded_row_also_when_it_grows()
    {
        var row = Containers.Loose().Row().Pinned(Anchor.Center, 300, 50).Transform.Detached().SceneObject;
        row.Words("A name that is far too long for this row to hold");
        row.Words("$5").SceneObject.Add<EnforceTextMinDimensions>();
        var price = _bench.Show(row.Transform).SceneObject.GetInChildren<EnforceTextMinDimensions>()!._measuredText;
        _bench.Game.Step();

        // The row is 300 wide and the long name alone overfills it, so the longer price has to get
        // its width at the name's expense.
        price.Value = "$1,250,000";
        _bench.Game.Step();

        price.RectTransform.Size.X.ShouldBe(price.Measure(Axis.Horizontal).Preferred, 0.5);
    }

    [Fact]
    public void A_copied_rectangle_covers_its_original()
    {
        var original = _bench
            .Screen.Root.AddRect("Original")
            .RectTransform.Pin(Anchor.TopRight, new(200, 80), new(-30, -40));
        // The scale makes the original cover 300 by 120 instead of 200 by 80, so copying its size
        // alone would not do.
        original.LocalScale = new Vector3(1.5f);
        var copy = _bench.Show(Workbench.Rect("Copy").Add(new CopyRectTransform { _rectTransformToCopy = original }));
        _bench.Game.Step();

        copy._rectTransform.ScreenRect.ShouldBe(original.ScreenRect);
    }
}
