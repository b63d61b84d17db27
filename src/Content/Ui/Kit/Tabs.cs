using Engine.Input;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>Headers that choose between views.</summary>
internal static class Tabs
{
    extension(SceneObject parent)
    {
        /// <summary>Tabs side by side, between the keys that step through them. Fill it with <c>Page</c>.</summary>
        public TabViewButtons TabBar(bool hasKeys = true)
        {
            var row = parent.Row(Space.Near).Named("Tabs");
            var previous = hasKeys ? row.Hint(default, Key.Q, GamepadButton.LeftShoulder) : null;
            row.Row(Space.Hair).Named("Headers");
            if (previous is not null)
            {
                row.Add(
                    new TabCycle
                    {
                        _previous = previous.Button,
                        _next = row.Hint(default, Key.E, GamepadButton.RightShoulder).Button,
                    }
                );
            }

            return row.Add(new TabViewButtons { _configs = [] });
        }

        /// <summary>Tabs below each other, with icons, above the keys that step through them.</summary>
        public TabViewButtons SideTabs()
        {
            var column = parent.Column().Named("Tabs").Wide(340);
            column.Column(Space.Hair).Named("Headers");
            var keys = column.Row(Space.Tight).Padded(new Insets(Space.Apart, 0));
            column.Add(
                new TabCycle
                {
                    _previous = keys.Hint(default, Key.Q, GamepadButton.LeftShoulder).Button,
                    _next = keys.Hint(default, Key.E, GamepadButton.RightShoulder).Button,
                    _leadsFocus = true,
                }
            );
            return column.Add(new TabViewButtons { _configs = [] });
        }

        /// <summary>One header: underlined in a row, marked at its side in a column.</summary>
        public TabButton Tab(LocalisationKey key, Sprite? icon = null)
        {
            var isUpright = parent.Get<ColumnLayout>() is not null;
            var row = parent
                .Row(14)
                .Named(key.IsValid ? key.Value : "Tab")
                .Padded(new Insets(isUpright ? Space.Apart : 20, 0))
                .Tall(isUpright ? 68 : 56);
            var plate = row.Add(new Image { Color = Color.Clear });
            var button = Buttons.Clickable(row, out var look, plate, Plates.FieldRing, sink: 2);
            look._ring!.Covering();
            look.Glint(plate, Plates.Rounded, Color.White.WithAlpha(0.07f));
            var highlight = Highlight(row, isUpright);
            var face = row.Row(14).Named("Face");
            if (icon is not null)
            {
                face.Icon(icon, 26);
            }

            button._text = face.Label(key, TextStyle.Subheading).Named("Label");
            return row.Add(
                new TabButton
                {
                    _smartButton = button,
                    _highlight = highlight,
                    _canvasGroup = face.Add(new CanvasGroup { Alpha = 0.5f }),
                    _disabledAlpha = 0.5f,
                }
            );
        }
    }

    /// <summary>Adds a header, and the column that it shows, which covers <paramref name="pages"/>.</summary>
    public static SceneObject Page(
        this TabViewButtons tabs,
        SceneObject pages,
        LocalisationKey key,
        Sprite? icon = null
    )
    {
        var view = pages.View($"{key.Value} page").Covering();
        tabs._configs =
        [
            .. tabs._configs,
            new() { TabButton = tabs.SceneObject.Find("Headers")!.Tab(key, icon), TabView = view },
        ];
        return view.Body!.SceneObject.Add(
            new ColumnLayout { Spacing = Space.Near, Widths = ChildSizing.Expanded }
        ).SceneObject;
    }

    private static SceneObject Highlight(SceneObject tab, bool isUpright)
    {
        var highlight = tab.AddRect("Highlight").Covering().Inactive();
        highlight.Plate(
            "Wash",
            isUpright ? Plates.FadeRight : Plates.FadeUp,
            UiColors.Accent.WithAlpha(isUpright ? 0.2f : 0.13f)
        );
        var line = highlight.Plate("Line", Plates.GlowingLine, UiColors.Accent);
        line.Spanning(
            Anchor.BottomLeft,
            isUpright ? Anchor.TopLeft : Anchor.BottomRight,
            isUpright ? new Insets(0, 0, -4, 0) : new Insets(0, -3, 0, 0)
        );
        highlight.Add(
            new Entrance { _group = highlight.Add<CanvasGroup>(), _scale = isUpright ? new(1, 0.5f) : new(0.4f, 1) }
        );
        return highlight;
    }
}
