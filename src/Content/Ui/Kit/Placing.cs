using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>Sizes and places any widget, be it an object or a component, and hands it back.</summary>
internal static class Placing
{
    extension<T>(T widget)
        where T : EngineObject
    {
        public T Named(string name) => widget.With(it => it.Name = name);

        /// <summary>Exactly this wide in a row or column.</summary>
        public T Wide(float width) => widget.With(it => it.Ensure<LayoutElement>().Width = new(width, width, 0));

        /// <summary>As wide as that, and on small screens as the other.</summary>
        public T Wide(float width, float small) =>
            widget.With(it => it.Wide(width).Add(new SmallScreenWidth { _large = width, _small = small }));

        /// <summary>Left out on small screens. Code must not switch the same object.</summary>
        public T OnlyLarge() => widget.With(it => it.Add<SmallScreenSwitch>());

        public T Tall(float height) => widget.With(it => it.Ensure<LayoutElement>().Height = new(height, height, 0));

        /// <summary>As high as that, and on small screens as the other.</summary>
        public T Tall(float height, float small) =>
            widget.With(it => it.Tall(height).Add(new SmallScreenHeight { _large = height, _small = small }));

        public T Sized(float width, float height) => widget.Wide(width).Tall(height);

        /// <summary>Takes its share of the width that the others in its row leave, whatever it holds.</summary>
        public T Grow(float share = 1) => widget.With(it => it.Ensure<LayoutElement>().Width = new(0, 0, share));

        /// <summary>Takes its share of the height that is left.</summary>
        public T GrowTall(float share = 1) => widget.With(it => it.Ensure<LayoutElement>().Height = new(0, 0, share));

        /// <summary>Hangs at a corner or edge of its parent, outside any layout. A size of 0 fits what it holds.</summary>
        public T Pinned(Vector2 anchor, float width = 0, float height = 0, float x = 0, float y = 0) =>
            widget.With(it =>
            {
                Free(it).Pin(anchor, new(width, height), new(x, y));
                if (width == 0 || height == 0)
                {
                    var fitter = it.Ensure<ContentSizeFitter>();
                    fitter.Width = width == 0 ? SizeFit.Preferred : SizeFit.None;
                    fitter.Height = height == 0 ? SizeFit.Preferred : SizeFit.None;
                }
            });

        /// <summary>Covers its parent less the insets, outside any layout.</summary>
        public T Covering(Insets insets = default) => widget.With(it => Free(it).Fill(insets));

        /// <summary>Stretches between two anchors of its parent, outside any layout.</summary>
        public T Spanning(Vector2 from, Vector2 to, Insets insets = default) =>
            widget.With(it => Free(it).Stretch(from, to, insets));

        public T Padded(Insets padding) => widget.With(it => it.Require<LayoutGroup>().Padding = padding);

        /// <summary>Aligns a text, or the children of a row or column; see <see cref="Anchor"/>.</summary>
        public T Aligned(Vector2 alignment) =>
            widget.With(it =>
            {
                it.Get<Text>()?.Alignment = alignment;
                it.Get<LayoutGroup>()?.Alignment = alignment;
            });

        public T Colored(Color color) => widget.With(it => it.Require<Graphic>().Color = color);

        public T Inactive() => widget.With(it => it.IsActive = false);

        /// <summary>Never larger than the others of its style below the nearest <see cref="EvenTexts"/>.</summary>
        public T Evenly() => widget.With(it => it.Ensure<EvenText>());

        /// <summary>Gets the focus first on its screen.</summary>
        public T Default() => widget.With(it => it.Require<Selectable>().IsDefault = true);

        /// <summary>Spends or destroys something at once, so that a key pressed once too often must not lead to it.</summary>
        public T Costly() => widget.With(it => it.Require<Selectable>().IsCostly = true);

        /// <summary>For panels, rows and texts: fades in from an offset whenever it appears, the later the higher its order.</summary>
        public T Entering(int order = 0, float x = 0, float y = -24) =>
            widget.With(it =>
                it.Add(
                    new Entrance
                    {
                        _group = it.Ensure<CanvasGroup>(),
                        _delay = order * 0.05f,
                        _offset = new(x, y),
                    }
                )
            );

        private T With(Action<SceneObject> change)
        {
            change(widget as SceneObject ?? ((Component)(EngineObject)widget).SceneObject);
            return widget;
        }
    }

    public static TComponent Ensure<TComponent>(this SceneObject sceneObject)
        where TComponent : Component, new() => sceneObject.Get<TComponent>() ?? sceneObject.Add<TComponent>();

    private static RectTransform Free(SceneObject widget)
    {
        if (widget.Parent?.Get<LayoutGroup>() is not null)
        {
            widget.Ensure<LayoutElement>().IgnoreLayout = true;
        }

        return widget.RectTransform;
    }
}
