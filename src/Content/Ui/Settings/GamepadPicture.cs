/*
 * Draws a gamepad from vector paths and returns the binder that holds a label for each control.
 * Picture builds the left half, builds it again with other thumb buttons and flips that copy to
 * make the right half. Labels drives both the lines and the texts: an entry's position gives its
 * row, and HeightOf turns the row into a height for either of them.
 */
using Engine.Input;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.PlayerSettings;
using RadazUvodarIderezi.Scripts.UI.Kit;
using static System.FormattableString;
using static Engine.Input.GamepadButton;

namespace Content.Ui;

/// <summary>A gamepad with a line from each button to its label. One half is drawn, and mirrored.</summary>
internal static class GamepadPicture
{
    /// <summary>
    /// Starts and ends at x = 380, the middle of the grid, and is left open so that its outline
    /// draws no seam where the halves meet.
    /// </summary>
    private const string HalfBody =
        "M380 60C340 60 305 59 285 62C245 66 225 80 212 120C195 170 175 240 185 275C192 300 225 305 245 283L282 238C288 231 295 228 305 228H380";
    private const string HalfButtons =
        "M262 38V24Q262 10 276 10H290Q304 10 304 24V38zM246 58Q250 44 266 44H312Q320 44 320 53Q274 51 246 62zM342 98h16a6 6 0 0 1 0 12h-16a6 6 0 0 1 0-12z";
    private const string Cross = "M266 103h20v23h23v20h-23v23h-20v-23h-23v-20h23z";
    /// <summary>
    /// Eight rows of 40 fill the grid's height of 320 exactly, so another row needs a taller grid
    /// or a smaller pitch.
    /// </summary>
    private const float LabelPitch = 40;

    private static readonly Vector2 Grid = new(760, 320);
    private static readonly Color Part = Color.Hex(0x4A5B72);

    /// <summary>From the top. A line runs in from its label and bends towards its button.</summary>
    private static readonly (Control Left, Control Right, string Line)[] Labels =
    [
        (GamepadAxis.LeftTrigger, GamepadAxis.RightTrigger, "H258"),
        (LeftShoulder, RightShoulder, "H110L120 50H246"),
        (Back, Start, "H110L126 84H326L338 96"),
        (DpadUp, North, "H110L139 111H260"),
        (DpadLeft, East, "H110L154 136H235"),
        (DpadDown, South, "H110L169 161H260"),
        (DpadRight, West, "H110L190 180H284L301 163V152"),
        (LeftStick, RightStick, "H110L210 200H309"),
    ];

    public static ControllerImageBinder Picture(this SceneObject parent)
    {
        var root = parent.AddRect("Picture").Tall(Grid.Y);
        var binder = root.Add<ControllerImageBinder>();
        Half(root, new(Cross) { Color = Part });
        // The negative scale flips only this image about the centre, and the labels stay readable
        // because they are children of the root. The disc at x = 251 ends up at 760 - 251 = 509.
        Half(
            root,
            new(Disc(276, 111, 12) + Disc(251, 136, 12) + Disc(276, 161, 12) + Disc(301, 136, 12)) { Color = Part }
        ).Transform.LocalScale = new Vector3(-1, 1, 1);
        foreach (var (row, (left, right, _)) in Labels.Index())
        {
            AddLabel(left, row, side: -1);
            AddLabel(right, row, side: 1);
        }

        return binder;

        // Heights count down from the top but positions count up from the centre: row 0 lies at
        // 160 - 20 = 140 and row 7 at 160 - 300 = -140. The text is aligned to its inner edge, 500
        // - 155 = 345 from the centre, just outside the line's start at 330.
        void AddLabel(Control control, int row, int side) =>
            binder._controls[control.Name] = root.Label(default, TextStyle.Small)
                .Pinned(Anchor.Center, 310, LabelPitch, side * 500, Grid.Y / 2 - HeightOf(row))
                .Aligned(side < 0 ? Anchor.Right : Anchor.Left);
    }

    private static Image Half(SceneObject parent, VectorPath thumbButtons)
    {
        // Heights are floats, so the invariant format keeps a decimal comma out of the path. Row 1
        // becomes M50 60H110L120 50H246.
        var lines = string.Concat(Labels.Select((label, row) => Invariant($"M50 {HeightOf(row)}{label.Line}")));
        // Runs from back to front. The filled body is closed one unit past the middle, so the two
        // halves overlap and leave no gap.
        VectorPath[] paths =
        [
            new(HalfBody + "h1V60z") { Color = Color.Hex(0x1C293B) },
            new(HalfBody, 2) { Color = UiColors.Faint },
            new(HalfButtons + Disc(336, 194, 24) + Disc(336, 194, 18) + Disc(336, 194, 16)) { Color = Part },
            thumbButtons,
            new(lines, 1.5f) { Color = UiColors.Accent.WithAlpha(0.55f) },
        ];
        return parent
            .Plate("Half", new VectorSprite { Grid = Grid, Paths = paths })
            .Pinned(Anchor.Center, Grid.X, Grid.Y);
    }

    /// <summary>
    /// Gives the middle of a row, from 20 for row 0 to 300 for row 7.
    /// </summary>
    private static float HeightOf(int row) => (row + 0.5f) * LabelPitch;

    /// <summary>
    /// Draws two half circles, starting at the leftmost point, because a single arc that ends where
    /// it starts draws nothing.
    /// </summary>
    private static string Disc(int x, int y, int radius) =>
        $"M{x - radius} {y}a{radius} {radius} 0 1 0 {2 * radius} 0a{radius} {radius} 0 1 0 -{2 * radius} 0z";
}
