using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>What widgets are put into. Each call adds a last child to its parent and returns it.</summary>
internal static class Containers
{
    /// <summary>Beside what scrolls.</summary>
    public const float BarRoom = 20;

    /// <summary>So that a mask does not cut focus rings, glows and badges.</summary>
    private const float RingRoom = 12;

    /// <summary>The parent of a widget that is a template by itself: <c>Containers.Loose().Button(…).Detached()</c>.</summary>
    public static SceneObject Loose(string name = "Loose") => new(name, new RectTransform().Fill());

    public static T Detached<T>(this T widget)
        where T : Component
    {
        widget.SceneObject.SetParent(null);
        return widget;
    }

    extension(SceneObject parent)
    {
        /// <summary>Children below each other, each as wide as the column.</summary>
        public SceneObject Column(float spacing = Space.Near) =>
            parent
                .AddRect("Column")
                .Add(new ColumnLayout { Spacing = spacing, Widths = ChildSizing.Expanded })
                .SceneObject;

        /// <summary>Children side by side, centred in height.</summary>
        public SceneObject Row(float spacing = Space.Near) =>
            parent.AddRect("Row").Add(new RowLayout { Spacing = spacing, Alignment = Anchor.Left }).SceneObject;

        /// <summary>A row that takes the height that is left, and whose children are all that high.</summary>
        public SceneObject Columns(float spacing = Space.Apart) =>
            parent
                .AddRect("Columns")
                .Add(new RowLayout { Spacing = spacing, Heights = ChildSizing.Expanded })
                .SceneObject.GrowTall();

        public SceneObject Grid(float cellWidth, float cellHeight, float spacing = Space.Near) =>
            parent
                .AddRect("Grid")
                .Add(new GridLayout { CellSize = new(cellWidth, cellHeight), Spacing = new(spacing) })
                .SceneObject;

        /// <summary>A column on dark glass.</summary>
        public SceneObject Panel(string name = "Panel", float padding = 32) =>
            parent
                .Column()
                .Named(name)
                .Padded(padding)
                .Add(new Image { Sprite = Plates.Glass, RaycastTarget = true })
                .SceneObject;

        /// <summary>A column on a small plate, within a panel or alone.</summary>
        public SceneObject Tile(string name = "Tile") =>
            parent
                .Column(Space.Hair)
                .Named(name)
                .Padded(Space.Near)
                .Add(new Image { Sprite = Plates.Card })
                .SceneObject;

        /// <summary>Takes the room that is left in its row or column.</summary>
        public SceneObject Spring() =>
            parent.Get<RowLayout>() is null ? parent.AddRect("Spring").GrowTall() : parent.AddRect("Spring").Grow();

        public SceneObject Gap(float size) =>
            parent.Get<RowLayout>() is null ? parent.AddRect("Gap").Tall(size) : parent.AddRect("Gap").Wide(size);

        /// <summary>A fine line across its row or column.</summary>
        public Image Divider()
        {
            var line = parent.Plate("Divider", null, UiColors.Line);
            return parent.Get<RowLayout>() is null ? line.Tall(1.5f) : line.Sized(1.5f, 32);
        }

        /// <summary>A shape that fills its parent, or takes its place in a layout.</summary>
        public Image Plate(string name, Sprite? shape, Color? color = null) =>
            parent.AddRect(name).Add(new Image { Sprite = shape, Color = color ?? Color.White });

        /// <summary>A column that scrolls and takes the height that is left. Add to its <c>Items</c>.</summary>
        public ScrollView ScrollList(float spacing = Space.Tight) =>
            Scrolling(parent, viewport => viewport.Column(spacing), isVertical: true).GrowTall();

        /// <summary>Tiles at least that wide, which share what is left of each row.</summary>
        public ScrollView ScrollGrid(float cellWidth, float cellHeight, float spacing = Space.Near)
        {
            var view = Scrolling(parent, viewport => viewport.Grid(cellWidth, cellHeight, spacing), isVertical: true);
            view.Items.Require<GridLayout>().FillsRows = true;
            return view.GrowTall();
        }

        /// <summary>A row that scrolls sideways; give it a height.</summary>
        public ScrollView ScrollRow(float spacing = Space.Near) =>
            Scrolling(parent, viewport => viewport.Columns(spacing), isVertical: false);
    }

    extension(ScrollView view)
    {
        public SceneObject Items => view.Content!.SceneObject;
    }

    private static ScrollView Scrolling(SceneObject parent, Func<SceneObject, SceneObject> addContent, bool isVertical)
    {
        var root = parent.AddRect("Scroll").Add(new Image { Color = Color.Clear, RaycastTarget = true }).SceneObject;
        var viewport = root.AddRect("Viewport")
            .Covering(isVertical ? new Insets(0, 0, BarRoom, 0) : new Insets(0, 0, 0, BarRoom));
        viewport.Add(new Mask { Padding = -RingRoom });
        var content = addContent(viewport).Named("Items");
        content
            .RectTransform.Stretch(
                isVertical ? Anchor.TopLeft : Anchor.BottomLeft,
                isVertical ? Anchor.TopRight : Anchor.TopLeft
            )
            .Pivot = Anchor.TopLeft;
        content.Add(
            isVertical
                ? new ContentSizeFitter { Height = SizeFit.Preferred }
                : new ContentSizeFitter { Width = SizeFit.Preferred }
        );

        var track = root.Plate("Bar", Plates.Pill, Color.White.WithAlpha(0.07f)).SceneObject;
        track.Spanning(
            isVertical ? Anchor.BottomRight : Anchor.BottomLeft,
            isVertical ? Anchor.TopRight : Anchor.BottomRight,
            isVertical ? new Insets(-7, 0, 0, 0) : new Insets(0, -7, 0, 0)
        );
        var handle = track.Plate("Handle", Plates.Pill);
        var grip = track.Plate("Grip", null, Color.Clear).Covering(-5);
        var bar = track.Add(new Scrollbar { Handle = handle.RectTransform });
        bar.Dress(grip, isSilent: true).Tint(handle, UiColors.Faint, UiColors.Accent);
        return root.Add(
            new ScrollView
            {
                Viewport = viewport.RectTransform,
                Content = content.RectTransform,
                Bar = bar,
                IsVertical = isVertical,
                IsHorizontal = !isVertical,
            }
        );
    }
}
