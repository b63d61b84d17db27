/*
 * Builds the screen on which players arrange their HUD. AddTo lays a frame for each of the
 * HudPlaces over a shade, sorts the frames by size, then adds the tool panel and the key hints. At
 * the end it switches off all that it built below the root and puts a HUDCustomizer on the root,
 * which gets the frames, the controls and the objects to disable while it is active. The frames
 * are placed by HudFrame.Put, just like the real elements, so they match the default places.
 */
using BackendData;
using Content.Baking;
using Engine.Content;
using Engine.Input;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Scripts.UI.Kit;
using RadazUvodarIderezi.Shared.Serialization;

namespace Content.Ui;

/// <summary>Frames in place of the HUD's elements, and the panel that changes them.</summary>
[Package("Match")]
internal static class HudLayoutEditor
{
    private static readonly Shape Frame = new()
    {
        Corners = 6,
        Fill = UiColors.Slate.WithAlpha(0.55f),
        BorderWidth = 2,
        Border = Color.White.WithAlpha(0.35f),
    };

    private static readonly Shape ChosenFrame = new()
    {
        Corners = 6,
        Fill = UiColors.Accent.WithAlpha(0.25f),
        BorderWidth = 3,
        Border = UiColors.Accent,
    };

    /// <summary>The layout of a new player, as the settings store it.</summary>
    public static Entry<TextAsset> Preset { get; } =
        new(() => new TextAsset(JsonSerializerFactory.Default.SerializeToString(DefaultSettings.HudLayout)));

    /// <summary>
    /// The menu should cover the whole screen, because the frames are anchored to its corners as
    /// the elements are to the HUD's.
    /// </summary>
    public static HUDCustomizer AddTo(SceneObject menu, params SceneObject[] hidden)
    {
        var root = menu.AddRect("LayoutEditor");
        root.Plate("Shade", null, UiColors.Night.WithAlpha(0.45f)).Covering();
        var frames = root.AddRect("Frames");
        var touchFrames = frames.AddRect("Touch");
        touchFrames.Add<TouchOnly>();
        // Keeps the order of HudPlaces.All, whichever parent a frame has; HudFrame fills its own
        // array by the same index. The array also makes the frames exist before the loop below
        // looks for them.
        var elements = HudPlaces
            .All.Select(place => AddFrame(HudTouch.IsForFingers(place.Name) ? touchFrames : frames, place))
            .ToArray();

        // What is small lies on top, or it might be covered by what is never shown together with it.
        foreach (var place in HudPlaces.All.OrderByDescending(place => place.Size.X * place.Size.Y))
        {
            var frame = frames.Find(place.Name)!;
            // Each frame moves to the end of its siblings, so the last one moved ends on top: a
            // frame of 300 x 300 goes before one of 100 x 100. This counts only among frames with
            // the same parent.
            frame.SiblingIndex = int.MaxValue;
        }

        // The loop has moved the other frames past this group, so it has to go last again to lie
        // over them.
        touchFrames.SiblingIndex = int.MaxValue;

        var panel = root.Panel("Tools", padding: 26).Pinned(Anchor.Center, 620);
        var tools = panel.RectTransform;

        // Left of the frames around the reticle, and below those along the upper edge.
        (tools.AnchorMin, tools.AnchorMax) = (new(0.5f, 0.75f), new(0.5f, 0.75f));
        // Offsets from the anchor set above, one for large and one for small screens. Both anchors
        // are the same point, so the panel keeps its own size.
        panel.Add(new SmallScreenPlace { _large = new(-375, -163), _small = new(-392, -174) });
        var layouts = panel.Row(Space.Tight).Named("Layouts");
        layouts.Label("HUD_LAYOUT", TextStyle.Subheading).Grow();
        // The array matters: the choices are read twice below, for buttons and for marks, and a
        // lazy sequence would build a second set of buttons whose marks belong to nothing shown by
        // the first.
        var choices = Enumerable.Range(1, 3).Select(number => LayoutButton(layouts, number)).ToArray();
        var (opacity, opacityText) = Slider(panel, "HUD_LAYOUT_OPACITY");
        var (scale, scaleText) = Slider(panel, "HUD_LAYOUT_SCALE");
        var arrows = panel.Row(Space.Tight).Named("Arrows");
        arrows.Label("HUD_LAYOUT_PLACE", TextStyle.Small).Grow();
        // The tuple is evaluated from left to right, which is also how the arrows stand in the
        // row.
        var (left, right, up, down) = (
            Arrow(arrows, Icons.ChevronLeft),
            Arrow(arrows, Icons.ChevronRight),
            Arrow(arrows, Icons.ChevronUp),
            Arrow(arrows, Icons.ChevronDown)
        );
        var second = panel.Checkbox("HUD_LAYOUT_SECOND_FIRE");
        second.SceneObject.Add<TouchOnly>();
        var buttons = panel.Row(Space.Near).Named("Buttons");
        var reset = buttons.Button("HUD_LAYOUT_RESET").Grow();
        var apply = buttons.PrimaryButton("HUD_LAYOUT_APPLY").Grow();
        apply.Default();
        var hints = root.Row().Named("Hints").Pinned(Anchor.Bottom, 0, 44, 280, 6);

        var exit = hints.BackHint();
        // Has no words of its own; the text of the next hint follows both keys.
        var previous = hints.Hint(default, Key.Q, GamepadButton.LeftShoulder);
        var next = hints.Hint("HUD_LAYOUT_NEXT", Key.E, GamepadButton.RightShoulder);
        // Comes after everything is built, so that nothing is left showing. The root itself stays
        // active, as it carries the customizer.
        foreach (var child in root.Children)
        {
            child.IsActive = false;
        }

        return root.Add(
            new HUDCustomizer
            {
                _hudLayoutPresetFile = Preset.Value,
                _customizableElements = elements,
                _tools = panel.Add<ClickAndDrag>(),
                _opacitySlider = opacity,
                _opacityText = opacityText,
                _scaleSlider = scale,
                _scaleText = scaleText,
                _upButton = up,
                _downButton = down,
                _leftButton = left,
                _rightButton = right,
                _previousElementButton = previous,
                _nextElementButton = next,
                _exitButton = exit,
                _resetButton = reset,
                _applyButton = apply,
                _layoutButtons = [.. choices.Select(choice => choice.Button)],
                _layoutMarks = [.. choices.Select(choice => choice.Mark)],
                _secondaryFireButtonToggle = second,
                _disableWhileActive = hidden,
            }
        );
    }

    private static CustomizableElement AddFrame(SceneObject parent, HudPlace place)
    {
        // The name is what AddTo finds the frame by when sorting.
        var frame = parent.AddRect(place.Name);
        HudFrame.Put(frame, place);
        // Takes the pointer for the whole frame, even where the faded part has become invisible.
        var image = frame.Add(new Image { Sprite = Frame, RaycastTarget = true });

        // The rim and the name stay when the rest is faded, or what is invisible could never be found again.
        var look = frame.Plate("Look", Plates.Rounded, UiColors.Slate.WithAlpha(0.8f)).Covering(2).SceneObject;
        var name = frame.Label(HudTouch.NameOf(place.Name), TextStyle.Small with { Wraps = true }).Covering(4);
        name.Aligned(Anchor.Center).Text.MinFontSize = 9;
        // The canvas group is that of the inner plate, so opacity leaves the rim and the name
        // alone, while dragging and scaling concern the whole frame. The limits let a frame 200
        // wide become 100 to 400 wide.
        return frame.Add(
            new CustomizableElement
            {
                _canvasGroup = look.Add(new CanvasGroup { Alpha = place.Opacity }),
                _clickAndDrag = frame.Add<ClickAndDrag>(),
                _image = image,
                _selectedSprite = ChosenFrame,
                _unselectedSprite = Frame,
                _minScale = 0.5f,
                _maxScale = 2,
            }
        );
    }

    /// <summary>
    /// A square button with its number, and a ring over it that the customizer gets separately to
    /// mark a layout.
    /// </summary>
    private static (SmartButton Button, Image Mark) LayoutButton(SceneObject row, int number)
    {
        var plate = row.Plate($"Layout{number}", Plates.Field).Sized(Space.ControlHeight, Space.ControlHeight);
        var button = Buttons.Clickable(plate.SceneObject, out _, plate, Plates.FieldRing);
        plate.SceneObject.Words($"{number}", TextStyle.Number).Covering().Aligned(Anchor.Center);
        return (button, plate.SceneObject.Plate("Mark", Plates.FieldRing, UiColors.Accent).Covering());
    }

    private static (Slider Slider, Text Readout) Slider(SceneObject panel, string key)
    {
        var row = panel.Row(Space.Near).Named(key);
        row.Label(key, TextStyle.Small).Wide(150);
        // Shows no number itself, since the readout beside it is a text that the customizer is
        // given.
        var slider = row.Slider(format: null);
        // The fixed width keeps the slider from changing its length with the digits.
        return (slider, row.Words("", TextStyle.Number).Wide(76).Aligned(Anchor.Right));
    }

    /// <summary>
    /// Wraps the ordinary icon button in a HoldButton on the same object, which is what the
    /// customizer takes for moving an element.
    /// </summary>
    private static HoldButton Arrow(SceneObject row, Sprite icon)
    {
        var button = row.IconButton(icon);
        return button.SceneObject.Add(new HoldButton { _button = button.Button });
    }
}
