using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Serialization;

namespace Content.Ui;

internal static class CardPieces
{
    private const string Portrait = "Portrait_Doorman";
    private const string Frame = "Frame_Plain";
    private const string Background = "Background_Street";

    /// <summary>What is on a card for which nothing has been chosen.</summary>
    public static readonly ShortId[] Everyday = [Portrait, Frame, Background];

    extension(SceneObject parent)
    {
        /// <summary>Covers its parent with the portrait of the player whose card it is on.</summary>
        public ProfileCustomisationShortIdPresenter CardPortrait() => parent.CardPiece(Portrait);

        public ProfileCustomisationShortIdPresenter CardFrame() => parent.CardPiece(Frame);

        public ProfileCustomisationShortIdPresenter CardBackground() => parent.CardPiece(Background);

        private ProfileCustomisationShortIdPresenter CardPiece(string fallback)
        {
            var piece = parent.AddRect("Piece").Covering();
            piece.ItemPicture();
            return piece.Add(new ProfileCustomisationShortIdPresenter { _fallbackId = fallback });
        }
    }
}
