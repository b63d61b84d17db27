/*
 * Lays out a full-screen reward: a glow behind, a caption in the top strip, the reward in a
 * centred stage, and the buttons to go on or skip. Build hands the two buttons and the entrance
 * timeline to the reward presenter, which owns them from then on. The timeline fades and scales
 * the stage and lights the glow, while the buttons stay outside it.
 */
using Content.Baking;
using Engine.Animation;
using Engine.Mathematics;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>Presents one reward after the other, each until the player goes on or has had time to read.</summary>
[Package("MainMenus")]
internal static class RewardScreen
{
    /// <summary>
    /// Length of the timeline and time of the last key in its curves. It has to stay above 0.32,
    /// the latest of the earlier keys, or the keys would run out of order.
    /// </summary>
    private const float Seconds = 6;

    public static Entry<UiView> Screen { get; } =
        MenuGraph.Screen("XpProgressionReward", MenuBackgrounds.Blurred, Build);

    private static void Build(UiView view)
    {
        var body = view.Body!.SceneObject;
        var glow = body.AddRect("Glow").Covering().Shine();
        body.Label("EARNED", TextStyle.Caption with { Size = 26, Color = UiColors.Gold })
            .Aligned(Anchor.Center)
            .Spanning(new(0, 0.86f), Anchor.TopRight);
        var stage = body.Column(Space.Apart)
            .Named("Reward")
            .Spanning(Anchor.Bottom, Anchor.Top, new Insets(-450, 140, -450, 140));
        // Must be in place before the timeline below is built, since its fade track looks this
        // group up on the stage with Require.
        stage.Add(new CanvasGroup());
        var reward = stage.Reward(TextStyle.Poster with { Size = 84 }, icon: 400);
        // Reaches through the nested presenters to the object that shows the item, so that the
        // kind label is added there and moves with the stage.
        var thing = reward._item._instancePresenter._itemPresenter.SceneObject;
        thing
            .Label(default, TextStyle.Subheading with { Color = UiColors.Gold })
            .Aligned(Anchor.Center)
            .SceneObject.Add<ItemKindPresenter>();
        // Parented to the body and not to the stage, so the button neither fades nor scales with
        // the reward. The insets make a band from 40 to 112 above the bottom edge, 72 high.
        reward._nextButton = body.Row()
            .Named("Buttons")
            .Aligned(Anchor.Center)
            .Spanning(Anchor.BottomLeft, Anchor.BottomRight, new Insets(0, -112, 0, 40))
            .PrimaryButton("CONTINUE", Icons.Forward)
            .Wide(380)
            .Default();
        reward._skipButton = body.Row().Named("Hints").Pinned(Anchor.BottomLeft, 0, 0, Space.Margin, 40).BackHint();
        // The stage is opaque after 0.12 s, swells from 0.6 to 1.05 at 0.2 s and settles at 1 by
        // 0.32 s; the glow peaks at 0.16 s and then sinks to 0.35 over the remaining time.
        reward._claim = stage.Add(
            new TimelinePlayer
            {
                _tracks =
                [
                    new SoundTrack { _sound = UiSound.Claim },
                    new FadeTrack
                    {
                        _duration = Seconds,
                        _group = stage.Require<CanvasGroup>(),
                        _alpha = new Curve(new(0, 0), new(0.12f, 1), new(Seconds, 1)),
                    },
                    new TransformTrack
                    {
                        _duration = Seconds,
                        _target = stage.Transform,
                        _scale = new Curve(new(0, 0.6f), new(0.2f, 1.05f), new(0.32f, 1), new(Seconds, 1)),
                    },
                    new FadeTrack
                    {
                        _duration = Seconds,
                        _group = glow,
                        _alpha = new Curve(new(0, 0), new(0.16f, 1), new(Seconds, 0.35f)),
                    },
                ],
            }
        );
    }
}
