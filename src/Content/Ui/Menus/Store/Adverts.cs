/*
 * Builds the advert popup: three posters that cover the same stage, a button over that whole stage
 * and a progress bar under it. Poster draws each one from a key, an icon and a colour, and the
 * popup receives them as an array in the order written.
 */
using Content.Baking;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Adverts;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>What the city's shops have to say, for a reward.</summary>
[Package("MainMenus")]
internal static class Adverts
{
    public static Entry<AsyncAdvertPopup> Advert { get; } =
        Dialog.Template(
            dialog =>
            {
                dialog.Title("ADVERT_TITLE", Icons.Play);
                var stage = dialog.Body.AddRect("Posters").Tall(460);
                // The image is clear but takes rays, so the stage can be pressed although it draws
                // nothing itself.
                stage.Add(new Image { Color = Color.Clear, RaycastTarget = true });
                return new AsyncAdvertPopup
                {
                    _posters =
                    [
                        Poster(stage, "ADVERT_LOANS", Icons.Gem, Color.Hex(0x7B1F2B)),
                        Poster(stage, "ADVERT_LOCKS", Icons.Key, Color.Hex(0x14505A)),
                        Poster(stage, "ADVERT_LAUNDRY", Icons.Mask, Color.Hex(0x54417A)),
                    ],
                    _stage = stage.Add(new Button { IsFocusable = false }),
                    _progress = dialog.Body.Bar(height: 6),
                };
            },
            width: 1000
        );

    /// <summary>
    /// The key serves three times: ADVERT_LOANS names the object, is the title's text and gives
    /// ADVERT_LOANS_DESCRIPTION for the line below.
    /// </summary>
    private static SceneObject Poster(SceneObject stage, string key, Sprite icon, Color color)
    {
        var poster = stage.AddRect(key).Covering();
        poster.Plate("Paper", Plates.Rounded, color);
        // The paper has to be added first, as it is found here as child 0.
        poster.Children[0].Covering();
        poster.Plate("Light", Plates.Halo, Color.White.WithAlpha(0.22f)).Pinned(Anchor.Left, 620, 620, -60);
        poster.Icon(icon, 260, Color.White.WithAlpha(0.92f)).Pinned(Anchor.Left, 260, 260, 90);
        var words = poster
            .Column(Space.Near)
            .Aligned(Anchor.Left)
            .Spanning(new(0.42f, 0), Vector2.One, new Insets(0, 40, 40, 40));
        words.Label(key, TextStyle.Title with { Wraps = true });
        words.Label($"{key}_DESCRIPTION", TextStyle.Lead with { Wraps = true, Color = UiColors.Gold });
        return poster;
    }
}
