/*
 * Turns the drawings for portraits, frames and backgrounds into elements that a player's card can
 * show by id. Pictures joins the three sets under ids such as Frame_Plain, and Elements has an
 * entry built by Element for each of them. On the card itself, Piece makes a place that is bound
 * to an id and has a fallback. A frame's place is also given the portrait's, so that the portrait
 * can be nested inside the frame.
 */
using Content.Baking;
using Content.Stats;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;

namespace Content.Ui;

/// <summary>What players' cards are put together from.</summary>
[Package("ItemPhotos")]
internal static class CardPieces
{
    /// <summary>
    /// These three ids must match keys of Pictures, that is, a category, an underscore and the name
    /// of a drawing.
    /// </summary>
    private const string Portrait = "Portrait_Doorman";
    private const string Frame = "Frame_Plain";
    private const string Background = "Background_Street";

    /// <summary>What is on a card for which nothing has been chosen.</summary>
    public static readonly ShortId[] Everyday = [Portrait, Frame, Background];

    public static IReadOnlyDictionary<string, VectorSprite> Pictures { get; } =
        new Dictionary<string, VectorSprite>([
            .. Of(ProfileCustomisationCategory.Portrait, CardPortraits.All),
            .. Of(ProfileCustomisationCategory.Frame, CardFrames.All),
            .. Of(ProfileCustomisationCategory.Background, CardBackgrounds.All),
        ]);

    /// <summary>
    /// Has to stay below Pictures, because static initialisers run in the order in which they are
    /// written and this one reads its keys.
    /// </summary>
    public static IReadOnlyDictionary<string, Entry<ProfileCustomisationElement>> Elements { get; } =
        Shelf.Named(Pictures.Keys, Element);

    extension(PlayerProfilePresenter card)
    {
        /// <summary>Covers a place with the player's portrait in its frame.</summary>
        public PlayerProfilePresenter WithPortrait(SceneObject place)
        {
            // The portrait comes first because the frame's piece needs its transform. Both start
            // out covering the same place.
            card._portraitPresenter = Piece(place, Portrait);
            card._framePresenter = Piece(place, Frame, inside: card._portraitPresenter);
            return card;
        }

        public PlayerProfilePresenter WithBackground(SceneObject place)
        {
            card._backgroundPresenter = Piece(place, Background);
            return card;
        }
    }

    private static IEnumerable<KeyValuePair<string, VectorSprite>> Of(
        ProfileCustomisationCategory category,
        IReadOnlyDictionary<string, VectorSprite> pictures
    ) => pictures.Select(each => KeyValuePair.Create($"{category}_{each.Key}", each.Value));

    /// <summary>
    /// The category is read back from the id: Portrait_Doorman gives Portrait. An id without an
    /// underscore, or with an unknown category in front, throws here.
    /// </summary>
    private static ProfileCustomisationElement Element(string id)
    {
        var piece = Containers.Loose().AddRect(id);
        // Added ahead of the picture, so that a portrait nested here comes before the frame's
        // picture among the children and not after it.
        var inside = piece.AddRect("Inside").Covering();
        piece.Plate("Picture", Pictures[id]).Covering().PreserveAspect = true;
        return piece
            .Add(
                new ProfileCustomisationElement
                {
                    _category = Enum.Parse<ProfileCustomisationCategory>(id[..id.IndexOf('_')]),
                    _childElementParent = inside.Transform,
                }
            )
            .Detached();
    }

    private static ProfileCustomisationShortIdPresenter Piece(
        SceneObject place,
        string fallback,
        ProfileCustomisationShortIdPresenter? inside = null
    )
    {
        // All three presenters sit on this one object, and the one that holds the id is returned
        // for the card to bind. Without an inside piece the child stays null, as for portraits and
        // backgrounds.
        var piece = place.AddRect("Piece").Covering();
        piece.Add(
            new ProfileCustomisationElementPresenter
            {
                _parentTransform = piece.RectTransform,
                _childElementPresenter = inside?.SceneObject.RectTransform,
            }
        );
        piece.Add<AsyncProfileCustomisationElementPresenter>();
        return piece.Add(new ProfileCustomisationShortIdPresenter { _fallbackId = fallback });
    }
}
