/*
 * Checks that texts with the same font size shrink together when one of them lacks room. Each name
 * is a Text with EvenText in a box of fixed size, and EvenTexts on the list evens them out.
 */
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Game.Tests.Presenters;

public sealed class EvenTextsTests
{
    [Fact]
    public void A_list_shows_its_names_in_one_size_as_long_as_one_of_them_has_too_little_room()
    {
        using var bench = new Workbench();
        var template = Workbench.Rect("List");
        AddName(template, "Handgelenk", 24);
        AddName(template, "Luft", 24);
        AddName(template, "Luft", 40);
        var list = bench.Show(template.Add<EvenTexts>()).SceneObject;
        Text[] texts = [.. list.GetAllInChildren<Text>()];

        bench.Game.Step(2);
        texts[0].ShownFontSize.ShouldBeLessThan(20);
        // The text of 40 does not belong with those of 24, so it keeps its own size.
        texts.Select(text => text.ShownFontSize).ShouldBe([texts[0].ShownFontSize, texts[0].ShownFontSize, 40]);

        // Once the long name is hidden, it no longer holds the short one down.
        texts[0].SceneObject.IsActive = false;
        bench.Game.Step(2);
        texts[1].ShownFontSize.ShouldBe(24);
    }

    private static void AddName(SceneObject list, string value, float size)
    {
        var name = list.AddChild(value, new RectTransform().Pin(Anchor.TopLeft, new Vector2(90, 50)));
        name.Add(
            new Text
            {
                Value = value,
                FontSize = size,
                MinFontSize = 12,
                Wraps = false,
            }
        );
        name.Add<EvenText>();
    }
}
