/*
 * Builds switches, checkboxes, sliders, dropdowns, steppers and text fields below a parent object
 * and returns the control component for the caller to read or wire. Setting instead lays out a
 * named row and returns its empty control row, which can then be the parent of one of the others.
 * A control takes shape in a fixed order: its plate, the component on it, then the look that Dress
 * returns, to which Tint and Glint add parts. Dropdown, Stepper and InputField share Field for
 * these steps, and the first two finish in Offering. Nothing is kept here; parts needed later are
 * stored in the components.
 */
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>Controls that hold a value.</summary>
internal static class Inputs
{
    private const float Inset = 18;

    private static TextStyle ValueStyle => TextStyle.Lead with { Font = Fonts.Medium, Size = 22 };

    extension(SceneObject parent)
    {
        /// <summary>The row of a setting: its name, a line of explanation, and at its end the place for a control, which is returned.</summary>
        public SceneObject Setting(LocalisationKey name, LocalisationKey note = default)
        {
            // The name may be left invalid: the object is then called "Setting".
            var row = parent
                .Row(Space.Apart)
                .Named(name.IsValid ? name.Value : "Setting")
                .Padded(new Insets(Space.Near, 10));
            // Gives only a least height, where Tall would also fix the preferred one at 76.
            // Flexible 0 keeps the row from taking a share of leftover height.
            row.Add(new LayoutElement { Height = new(Min: 76, Flexible: 0) });
            // The inner Add runs first, so the image is already on the row when RowHighlight is
            // added with it. The image is faint but takes the pointer across the whole row.
            row.Add(
                new RowHighlight
                {
                    _light = row.Add(
                        new Image
                        {
                            Sprite = Plates.Rounded,
                            Alpha = 0.05f,
                            RaycastTarget = true,
                        }
                    ),
                }
            );
            var words = row.Column(2).Grow();
            words.Label(name, TextStyle.Lead.OnTile).Named("Name");
            // Without a valid note there is no second label, so the column holds the name alone.
            if (note.IsValid)
            {
                words.Label(note, TextStyle.Note).Named("Note");
            }

            // The width is fixed while the words grow, so controls of several settings line up. A
            // control that grows fills this width; one of fixed size, such as a switch, is pushed
            // to the right end.
            return row.Row().Named("Control").Aligned(Anchor.Right).Wide(Space.ControlWidth);
        }

        public Toggle Switch(bool isOn = false)
        {
            var track = parent.Plate("Switch", Plates.Pill).Sized(72, 38);
            var toggle = track.SceneObject.Add(new Toggle { IsOn = isOn });
            var look = toggle
                .Dress(track, Plates.PillRing, sink: 2)
                .Tint(track, Color.White.WithAlpha(0.16f), Color.White.WithAlpha(0.26f), UiColors.Accent);
            // Way narrows the 72 wide track by 19 on both sides, which leaves 34 for the knob's
            // centre. At either end the 28 wide knob keeps 19 - 14 = 5 to the edge, the same as
            // (38 - 28) / 2 = 5 above and below. Change these sizes together.
            var knob = track
                .SceneObject.AddRect("Way")
                .Covering(new Insets(19, 0))
                .Plate("Knob", Plates.Knob)
                .Pinned(Anchor.Center, 28, 28);
            look.Tint(knob, UiColors.Muted, UiColors.Text, Color.White)._knob = knob.RectTransform;
            return toggle;
        }

        public Toggle Checkbox(LocalisationKey key, bool isOn = false)
        {
            var row = parent.Row().Named(key.Value).Padded(new Insets(0, 6));
            // Invisible, but lets the pointer hit the whole row, label included; the toggle
            // therefore sits on the row and not on the box.
            row.Add(new Image { Color = Color.Clear, RaycastTarget = true });
            var box = row.Plate("Box", Plates.Field).Sized(34, 34);
            var toggle = row.Add(new Toggle { IsOn = isOn });
            // The check icon is there from the start and is shown by colour alone: its first two
            // tints have alpha 0, and only the third, for the switched-on state, is visible.
            toggle
                .Dress(box, Plates.FieldRing)
                .Glint(box, Plates.Rounded, Color.White.WithAlpha(0.14f), on: UiColors.Accent)
                .Tint(
                    box.SceneObject.Icon(Icons.Check, 26),
                    UiColors.Night.WithAlpha(0),
                    UiColors.Night.WithAlpha(0),
                    UiColors.Night
                )
                .Tint(row.Label(key).Grow().Text, UiColors.Muted, UiColors.Text);
            return toggle;
        }

        /// <param name="format">How the value is written beside it, such as "0%", "0.0" or "0°"; null for not at all.</param>
        public Slider Slider(float min = 0, float max = 1, float value = 0, float step = 0, string? format = "0%")
        {
            var row = Stretched(parent.Row().Named("Slider"));
            var area = row.Plate("Area", null, Color.Clear).Grow().Tall(Space.ControlHeight);
            var track = area.SceneObject.Plate("Track", Plates.Pill, Color.White.WithAlpha(0.15f)).SceneObject;
            // The inset of 13 is half the handle's width of 26, so a handle centred on an end of
            // the track just reaches the edge of the area. The -3 above and below the middle line
            // makes the track 6 high.
            track.Spanning(Anchor.Left, Anchor.Right, new Insets(13, -3));
            var fill = track.Plate("Fill", Plates.Pill, UiColors.Accent);
            var handle = track.Plate("Handle", Plates.Knob).Pinned(Anchor.Center, 26, 26);
            // An initializer assigns from top to bottom, so Value comes last, once the parts, the
            // range and the step are set. Keep it there.
            var slider = area.SceneObject.Add(
                new Slider
                {
                    Fill = fill.RectTransform,
                    Handle = handle.RectTransform,
                    MaxValue = max,
                    MinValue = min,
                    Step = step,
                    Value = value,
                }
            );
            var look = slider.Dress(handle, Plates.PillRing).Tint(handle, UiColors.Text, Color.White);
            // A child of the handle, so it moves along. The negative inset lets it stand out by 9
            // on each side: 26 + 18 = 44 across.
            look.Tint(
                handle.SceneObject.Plate("Halo", Plates.Pill).Covering(-9),
                UiColors.Accent.WithAlpha(0),
                UiColors.Accent.WithAlpha(0.22f)
            );
            // The pointer can grab the full control height, not just the thin track.
            area.RaycastTarget = true;
            if (format is not null)
            {
                // The fixed width keeps the track from changing length as the digits change.
                // Without a format the area takes this room too.
                row.Add(
                    new SliderReadout
                    {
                        _slider = slider,
                        _format = format,
                        _text = row.Words("", TextStyle.Number).Wide(76).Aligned(Anchor.Right),
                    }
                );
            }

            return slider;
        }

        /// <summary>Without keys, code sets its <c>Options</c>.</summary>
        public Dropdown Dropdown(params LocalisationKey[] options)
        {
            var dropdown = Field<Dropdown>(parent, "Dropdown", out var look);
            var root = dropdown.SceneObject;
            // The right inset leaves room for the chevron: 18 from the edge, 22 wide, and 12
            // between it and the words make 52.
            dropdown.Caption = root.Words("", ValueStyle).Covering(new Insets(Inset, 0, 52, 0));
            look.Tint(
                root.Icon(Icons.ChevronDown).Pinned(Anchor.Right, 22, 22, -Inset),
                UiColors.Muted,
                UiColors.Accent
            );

            // Both anchors lie on the field's lower edge, so the list hangs there at the field's
            // width, and the next line moves it down by a small gap. It stays inactive until
            // opened.
            var list = root.Plate("List", Plates.Menu).Spanning(Anchor.BottomLeft, Anchor.BottomRight).Inactive();
            list.RectTransform.AnchoredPosition = new Vector2(0, -Space.Tight);
            // An offset of 0 leaves just the fade; the default would also shift the list by 24.
            list.Entering(y: 0);
            var scroll = list.SceneObject.ScrollList(spacing: 0).Covering();
            scroll.Viewport.Fill();
            // Cuts the options 2 inside the list, clear of the 1.5 wide border of Plates.Menu.
            scroll.Viewport.SceneObject.Require<Mask>().Padding = 2;
            // From 7 to 3 left of the right edge, which makes a bar 4 wide.
            scroll.Bar!.Spanning(Anchor.BottomRight, Anchor.TopRight, new Insets(-7, Space.Tight, 3, Space.Tight));
            (dropdown.List, dropdown.ItemTemplate) = (list.RectTransform, Option(scroll.Items.Padded(Space.Tight)));
            return Offering(dropdown, options);
        }

        /// <summary>Without keys, code sets its <c>Options</c>.</summary>
        public Stepper Stepper(params LocalisationKey[] options)
        {
            var stepper = Field<Stepper>(parent, "Stepper", out _);
            var root = stepper.SceneObject;
            stepper._caption = root.Words("", ValueStyle)
                .Covering(new Insets(Space.ControlHeight, 0))
                .Aligned(Anchor.Center);
            stepper._previous = Arrow(root, Icons.ChevronLeft, Anchor.Left);
            stepper._next = Arrow(root, Icons.ChevronRight, Anchor.Right);
            var way = root.AddRect("Way")
                .Spanning(
                    Anchor.BottomLeft,
                    Anchor.BottomRight,
                    new Insets(Space.ControlHeight, -3, Space.ControlHeight, 0)
                );
            stepper._marker = way.Plate("Marker", Plates.Pill, UiColors.Accent).RectTransform;
            return Offering(stepper, options);
        }

        public InputField InputField(LocalisationKey placeholder = default, int characterLimit = 0)
        {
            var input = Field<InputField>(parent, "Input", out var look);
            // Reuses the ring that Field passed to Dress, hence the null-forgiving mark. It now
            // lies right on the field's edge, starts clear, and takes a shape with the field's own
            // corners in place of the wider FieldRing.
            look._ring!.Covering().Colored(UiColors.Accent.WithAlpha(0));
            ((Image)look._ring!).Sprite = Plates.Outline;
            var window = input.SceneObject.AddRect("Window").Covering(new Insets(Inset, 0));
            // Long text overflows visibly and is cut by this mask. The negative padding shows 2
            // more than the window itself.
            window.Add(new Mask { Padding = -2 });
            input.Placeholder = window
                .Label(placeholder, ValueStyle with { Color = UiColors.Faint })
                .Named("Placeholder")
                .Text;
            input.Text = window.Words("", ValueStyle);
            (input.Text.MinFontSize, input.Text.Overflow, input.CharacterLimit) = (
                0,
                TextOverflow.Visible,
                characterLimit
            );
            return input;
        }
    }

    /// <summary>
    /// Needs a row as parent, since the width is only a share of what the others there leave.
    /// </summary>
    private static SceneObject Stretched(SceneObject control) => control.Grow().Tall(Space.ControlHeight);

    /// <summary>
    /// Hands out the look so that the caller can tint parts that it adds afterwards.
    /// </summary>
    private static T Field<T>(SceneObject parent, string name, out ControlLook look)
        where T : Selectable, new()
    {
        var plate = parent.Plate(name, Plates.Field);
        var control = Stretched(plate.SceneObject).Add<T>();
        look = control.Dress(plate, Plates.FieldRing).Glint(plate, Plates.Rounded, Color.White.WithAlpha(0.06f));
        return control;
    }

    /// <summary>
    /// With no keys nothing is attached, and the options stay for code to set.
    /// </summary>
    private static T Offering<T>(T control, LocalisationKey[] options)
        where T : Choice
    {
        if (options.Length > 0)
        {
            control.SceneObject.Add(new LocalisedOptions { _keys = options });
        }

        return control;
    }

    /// <summary>
    /// The template of a dropdown's entries, itself inactive. The right inset of 44 is the
    /// checkmark's 10 + 22, plus a gap of 12.
    /// </summary>
    private static Button Option(SceneObject list)
    {
        var plate = list.Plate("Option", Plates.Rounded).Tall(48).Inactive();
        var button = plate.SceneObject.Add<Button>();
        button
            .Dress(plate)
            .Tint(plate, UiColors.Accent.WithAlpha(0), UiColors.Accent.WithAlpha(0.18f))
            .Tint(
                plate.SceneObject.Words("", ValueStyle).Covering(new Insets(10, 0, 44, 0)),
                UiColors.Muted,
                UiColors.Text
            );
        plate
            .SceneObject.Icon(Icons.Check, color: UiColors.Accent)
            .Named("Checkmark")
            .Pinned(Anchor.Right, 22, 22, -10);
        return button;
    }

    /// <summary>
    /// A square as high as the stepper, around a smaller icon. It can't take the focus, which is
    /// left to the stepper itself.
    /// </summary>
    private static Button Arrow(SceneObject stepper, Sprite icon, Vector2 side)
    {
        var area = stepper.Plate(icon.Name, null, Color.Clear).Pinned(side, Space.ControlHeight, Space.ControlHeight);
        var button = area.SceneObject.Add(new Button { IsFocusable = false });
        button
            .Dress(area, sink: 4, isSilent: true)
            .Tint(area.SceneObject.Icon(icon, 22), UiColors.Muted, UiColors.Accent);
        return button;
    }
}
