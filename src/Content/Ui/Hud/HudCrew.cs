/*
 * Builds the list of crew mates and the template for one of its rows. AddTo places an empty column
 * at the lower left and gives its presenter the Row template and the column as parent for the
 * rows. Each row holds a name, a state, and bars for armour and health.
 */
using Content.Baking;
using Engine.Injection;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>The others of the crew, at the left above what the player carries.</summary>
[Package("Match")]
internal static class HudCrew
{
    /// <summary>
    /// CrewRow sits on the root while the visible content is the inactive child Shown, so a row can
    /// be shown or hidden without switching off the object that carries its component.
    /// </summary>
    public static Entry<CrewRow> Row { get; } =
        new(() =>
        {
            var root = Containers.Loose().Column(0).Named("Mate").Wide(300);
            root.Add<SmartInjectionRoot>();
            var shown = root.Column(5).Named("Shown").Padded(new Insets(14, 3, 0, 9)).Inactive();
            shown.Plate("Ground", Plates.Rounded, UiColors.Night.WithAlpha(0.72f)).Covering(new Insets(0, 0, -10, 4));
            // Spans the left side from bottom to top; the right inset of -4 gives it a width of 4.
            var edge = shown
                .Plate("Edge", Plates.Rounded)
                .Spanning(Anchor.BottomLeft, Anchor.TopLeft, new(0, 3, -4, 9));
            var head = shown.Row(Space.Tight).Tall(24);
            var name = head.Words("", TextStyle.Lead with { Size = 19 }).OverScene();
            // Takes up the room between the two texts, which pushes the state to the right end.
            head.Spring();
            var state = head.Label(default, TextStyle.Caption with { Size = 17 });
            state.Text.OverScene();
            return root.Add(
                    new CrewRow
                    {
                        _shown = shown,
                        _edge = edge,
                        _nameText = name,
                        _stateText = state,
                        _armourBar = shown.DamageBar(UiColors.Info, drainSeconds: 0.5f).Tall(3),
                        _healthBar = shown.DamageBar(UiColors.Text, drainSeconds: 1).Tall(6),
                    }
                )
                .Detached();
        });

    public static CrewRowCollectionPresenter AddTo(HudFrame hud)
    {
        var rows = hud.ModePanels.Column(0).Named("Crew").Pinned(Anchor.BottomLeft, 300, 0, 48, 262);
        // This sets the whole array, so panels put there earlier are dropped; another panel to be
        // kept has to be listed here too.
        hud.MarkerRoom._panels = [rows.RectTransform];
        return rows.Add(
            new CrewRowCollectionPresenter { _subPresenterTemplate = Row.Value, _subPresenterParent = rows.Transform }
        );
    }
}
