/*
 * Builds the arcade's menu as a tree of scene objects under one canvas and returns its root. Build
 * adds the tab bar first, then the main view with notice, languages and exit, then hints and
 * pop-up. AddView, AddBox, AddText and AddButton make the pieces, and the other methods hand these
 * to components through their fields. A piece must therefore exist before the component that
 * refers to it is made.
 */
using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using Legacy.Arcade.Match;
using Legacy.Scenes;
using Legacy.Streaming;
using Legacy.Texts;
using Legacy.Ui;

namespace Legacy.Arcade;

/// <summary>The arcade's menu: tabs, a notice to push about, the languages, hints, and the way out.</summary>
public static class ArcadeMenu
{
    /// <summary>
    /// One instance serves as the sprite of the notice, the language list, the hints and the
    /// pop-up's box, so a change to it shows in them all.
    /// </summary>
    internal static readonly Shape Panel = new()
    {
        Corners = 10,
        Fill = Brush.Vertical(Color.Hex(0x1C1738, 0.92f), Color.Hex(0x0C0A1C, 0.95f)),
        BorderWidth = 2,
        Border = Brush.Vertical(Color.Hex(0xFF3C9C, 0.9f), Color.Hex(0x38D8FF, 0.5f)),
        Shadow = new Shadow(Color.Hex(0xFF3C9C, 0.25f), 30),
    };

    /// <summary>
    /// Shared in the same way by the buttons, the language box with its entry, and the pop-up's
    /// input field.
    /// </summary>
    private static readonly Shape Key = new()
    {
        Corners = 6,
        Fill = Brush.Vertical(Color.Hex(0x4A3C88), Color.Hex(0x2E2560)),
        BorderWidth = 1.5f,
        Border = Color.Hex(0x8A78D8),
    };

    /// <summary>A screen of its own, asleep.</summary>
    public static SceneObject Build()
    {
        var root = Canvas.Create("ArcadeMenu").SceneObject;
        AddView(root, "MainMenuBar", bar => AddTabs(root, bar));
        AddView(
            root,
            "MainMenu",
            menu =>
            {
                AddNotice(menu);
                AddLanguages(menu);
                AddDoor(menu);
            }
        );
        AddHints(root);
        AddPopUp(root);
        return root;
    }

    /// <summary>
    /// The fill action runs before this returns, so a caller may capture what is made in it and use
    /// that right afterwards, as AddHints does with its text.
    /// </summary>
    internal static SceneObject AddView(
        SceneObject parent,
        string name,
        Action<SceneObject> fill,
        bool isVisible = true
    )
    {
        var view = parent.AddRect(name);
        view.Add(new UiView { StartsVisible = isVisible });
        fill(view);
        return view;
    }

    /// <summary>
    /// Without a sprite the box gets no Image. It then only holds a place, or waits for a graphic
    /// of another kind, such as a tab's SkewedImage.
    /// </summary>
    internal static SceneObject AddBox(
        SceneObject parent,
        string name,
        Vector2 anchor,
        Vector2 size,
        Vector2 offset,
        Sprite? sprite
    )
    {
        var box = parent.AddChild(name, new RectTransform().Pin(anchor, size, offset));
        if (sprite is not null)
        {
            box.Add(new Image { Sprite = sprite });
        }

        return box;
    }

    /// <summary>
    /// A key that isn't empty adds a MenuLabel to look after the wording. With an empty key the
    /// text stays blank until other code writes it, as for the language list, the hints and the
    /// pop-up.
    /// </summary>
    internal static Text AddText(
        SceneObject parent,
        string key,
        float size,
        Color? color = null,
        Insets insets = default
    )
    {
        var label = parent.AddRect("Label");
        label.RectTransform.Fill(insets);
        var text = label.Add(
            new Text
            {
                FontSize = size,
                FaceColor = color ?? Color.White,
                Alignment = Anchor.Center,
            }
        );
        if (key.Length > 0)
        {
            label.Add(new MenuLabel { _key = key });
        }

        return text;
    }

    /// <summary>
    /// The key does double duty, as the name of the object and as the key of its label, so renaming
    /// one renames the other.
    /// </summary>
    internal static Button AddButton(SceneObject parent, string key, Vector2 anchor, Vector2 offset)
    {
        var button = AddBox(parent, key, anchor, new(260, 64), offset, Key);
        AddText(button, key, 26);
        return button.Add(new Button());
    }

    private static void AddTabs(SceneObject menu, SceneObject bar)
    {
        (string Key, string Picture)[] kinds =
        [
            ("Arcade_Play", "Gui-Hints-drill"),
            ("Arcade_Weapons", "Gui-Hints-shield"),
            ("Arcade_Prizes", "Gui-Hints-heart"),
        ];
        // ToArray builds the tabs once, here. As a lazy query, each pass over it would add three
        // more to the bar.
        var tabs = kinds
            .Index()
            .Select(tab =>
            {
                var (key, picture) = tab.Item;
                // Indices 0, 1 and 2 land at -360, 0 and 360. With a width of 330 that leaves 30
                // between neighbours.
                var place = AddBox(bar, key, Anchor.Top, new(330, 72), new(360 * (tab.Index - 1), -40), null);
                place.Add(new SkewedImage { m_SkewPixels = -28 });
                AddText(place, key, 30, insets: new Insets(30, 0, 28, 0));
                // The clear shape is there to get an Image onto the box, since AddBox adds none
                // without a sprite and the loader below needs one to fill.
                var icon = AddBox(
                    place,
                    "Icon",
                    Anchor.Left,
                    new(40, 40),
                    new(22, 0),
                    new Shape { Fill = Color.Clear }
                );
                var loader = icon.Add(new ResourceLoader_ImageSprite());
                icon.Get<Image>()!.Color = Color.Hex(0x0C1830);
                loader.AddResource(icon.Get<Image>()!, picture, AssetBundlePriority.ImportantTextures);
                return place.Add(new Button());
            })
            .ToArray();
        // These indices follow the order of kinds: 0 plays, 1 shows weapons, 2 shows prizes.
        // Whoever reorders the list must change them as well.
        GunRoom.AddTo(menu, tabs[1]);
        tabs[2].SceneObject.Add<SafeDoor>();
        tabs[0].SceneObject.Add(new LevelButton { _level = ArcadeLevels.Match });
        tabs[0].SceneObject.Add<SetDefaultObject>();
        bar.Add(new MenuTabs { _tabs = tabs });
    }

    private static void AddNotice(SceneObject menu)
    {
        // A poster lies under the notice, and goes along with it.
        var picture = AddBox(menu, "Poster", Anchor.Center, new(150, 225), default, null);
        picture.Transform.LocalRotation = Quaternion.Euler(0, 0, 7);
        // Made after the poster and beside it, not around it: both are children of the menu.
        var notice = AddBox(menu, "Notice", Anchor.Center, new(620, 260), new(0, 90), Panel);
        // An empty box of no size at the notice's left edge. As a child it moves with the notice,
        // and the linker on it has the poster as its target.
        notice
            .AddChild("PosterPlace", new RectTransform().Pin(Anchor.Left, default, new(-45, 10)))
            .Add(new PseudoLinker { m_TargetTransform = picture.RectTransform });
        // Lets the pointer hit the panel, which dragging depends on.
        notice.Get<Image>()!.RaycastTarget = true;
        // Insets of 20 and 180 leave the title 60 of the notice's 260 units. The text below starts
        // at 80, where the title ends, and has 156.
        AddText(notice, "Arcade_NoticeTitle", 36, ColorDefs.SafeGold, new Insets(30, 20, 30, 180));
        AddText(notice, "Arcade_Notice", 24, insets: new Insets(40, 80, 40, 24));
        // Registered before the loader that wants it is added. The bundle's name is this path with
        // dashes for slashes, so the two must change together.
        Resources.Current.Add("textures/ui/poster", ArcadeBundles.Draw(0));
        picture.Add(
            new ResourceLoader_RawImageTexture
            {
                m_RawImage = picture.Add(new RawImage()),
                m_ResourcesToLoad = new() { m_AssetBundle = "textures-ui-poster" },
            }
        );
        notice.Add(new Draggable { m_LimitInParentRect = true });
        notice.Add(new LastPlace { _key = "ArcadeNotice" });
    }

    private static void AddLanguages(SceneObject menu)
    {
        var box = AddBox(menu, "Languages", Anchor.TopLeft, new(300, 60), new(60, -150), Key);
        var shown = AddText(box, "", 26);
        var panel = AddBox(box, "Panel", Anchor.Top, new(300, 140), new(0, -68), Panel);
        // Two entries need 10 + 54 + 6 + 54 + 10 = 134 of the panel's 140. A third language would
        // call for a taller panel.
        panel.Add(
            new ColumnLayout
            {
                Padding = 10,
                Spacing = 6,
                Widths = ChildSizing.Expanded,
                Heights = ChildSizing.Kept,
            }
        );
        // The only entry made here. The ComboBox gets it as m_Item, and the panel around it as
        // both its panel and its item container.
        var item = AddBox(panel, "Item", Anchor.Top, new(280, 54), default, Key);
        AddText(item, "", 24);
        var list = box.Add(
            new ComboBox
            {
                m_ComboBoxText = shown,
                m_Panel = panel.RectTransform,
                m_ItemContainer = panel.RectTransform,
                m_TargetTransform = menu.RectTransform,
                m_Item = item.Add(new Button()),
            }
        );
        box.Add(new Button());
        // Opener and language selection share the one list, so it has to be made before them.
        box.Add(new ListOpener { _list = list });
        box.Add(new LanguageSelection { m_LanguageList = list });
    }

    private static void AddDoor(SceneObject menu) =>
        menu.Add(new MenuDoor { _button = AddButton(menu, "Input_Exit", Anchor.TopRight, new(-60, -150)) });

    internal static void AddHints(SceneObject root)
    {
        HintPictures.Install();
        // Created loose, filled by the views below and added to the root last, when its texts and
        // pictures are all set. The hint list is chosen by the language at the time of building.
        var manager = new HintSystemManager
        {
            m_HintList = Resources.Current.Load<TextAsset>($"Gui/HintList_{TextBase.CurrentLanguage}"),
        };
        // Assigned inside the action that AddView runs at once, so it is no longer null when the
        // manager receives it.
        Text hint = null!;
        AddView(
            root,
            "Hint_menu_panel_common",
            view =>
                hint = AddText(
                    AddBox(view, "Hint", Anchor.Bottom, new(1300, 90), new(0, 50), Panel),
                    "",
                    26,
                    insets: new Insets(30, 0)
                ),
            isVisible: false
        );
        // One hidden view for each side, alike but for name, key and colour.
        foreach (
            var (name, key, color) in new[]
            {
                ("hint_menu_panel_heisters", "Arcade_Heisters", ColorDefs.HeisterRed),
                ("hint_menu_panel_enforcers", "Arcade_Enforcers", ColorDefs.CopBlue),
            }
        )
        {
            AddView(
                root,
                name,
                view => AddText(AddBox(view, "Side", Anchor.Bottom, new(400, 50), new(0, 150), null), key, 28, color),
                isVisible: false
            );
        }

        AddView(root, "Hint_menu_panel_personal", view => AddPersonalHint(view, manager), isVisible: false);
        manager.m_CommonText = hint;
        root.Add(manager);
    }

    /// <summary>A caption over three pictures with their texts.</summary>
    private static void AddPersonalHint(SceneObject view, HintSystemManager manager)
    {
        // The caption's insets of 8 and 112 leave it a strip of 30 at the top of the 150, above
        // the cells.
        var panel = AddBox(view, "Personal", Anchor.Bottom, new(1560, 150), new(0, 205), Panel);
        manager.m_Caption = AddText(panel, "", 24, insets: new Insets(20, 8, 20, 112));
        manager.m_Caption.HasMarkup = true;
        (Image Picture, Text Text) AddCell(float x)
        {
            // A cell spans 480: the picture takes 64, and the text runs from 80 to 480. Cells
            // start 510 apart, which leaves gaps of 30, and the last ends at 1050 + 480 = 1530 of
            // the panel's 1560.
            var picture = AddBox(panel, "Picture", Anchor.Left, new(64, 64), new(x, -14), new Shape()).Get<Image>()!;
            var text = AddText(AddBox(panel, "Text", Anchor.Left, new(400, 90), new(x + 80, -14), null), "", 21);
            (text.Alignment, text.Wraps) = (Anchor.Left, true);
            return (picture, text);
        }

        (manager.m_Image1, manager.m_Text1) = AddCell(30);
        (manager.m_Image2, manager.m_Text2) = AddCell(540);
        (manager.m_Image3, manager.m_Text3) = AddCell(1050);
    }

    /// <summary>
    /// The view starts hidden and its Modal disabled, while the PopUp that holds them sits on the
    /// root, outside the view.
    /// </summary>
    internal static void AddPopUp(SceneObject root)
    {
        var view = AddView(root, PopUp.POPUP_ELEMENT_NAME, _ => { }, isVisible: false);
        // Darkens the screen behind the box and takes the pointer's hits there, so that they don't
        // reach the menu below.
        view.Add(new Image { Color = Color.Black.WithAlpha(0.6f), RaycastTarget = true });
        var box = AddBox(view, "Box", Anchor.Center, new(760, 380), default, Panel);
        var field = AddBox(box, "Field", Anchor.Center, new(600, 56), new(0, -30), Key);
        var yes = AddButton(box, "Exit_popup_accept", Anchor.BottomLeft, new(60, 36));
        // Accept is the default object here, as the first tab is in the menu itself.
        yes.SceneObject.Add<SetDefaultObject>();
        root.Add(
            new PopUp
            {
                m_CaptionText = AddText(box, "", 38, ColorDefs.SafeGold, new Insets(30, 24, 30, 290)),
                m_MessageText = AddText(box, "", 26, insets: new Insets(50, 90, 50, 130)),
                m_InputField = field.Add(new InputField { Text = AddText(field, "", 24) }),
                m_OKButton = yes,
                m_CancelButton = AddButton(box, "Exit_popup_cancel", Anchor.BottomRight, new(-60, 36)),
                m_RetryButton = AddButton(box, "Arcade_Again", Anchor.Bottom, new(0, 36)),
                m_Modal = view.Add(new Modal { Enabled = false }),
            }
        );
    }
}
