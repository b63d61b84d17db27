/*
 * Presents one store entry and closes itself when that entry stops being enabled. Back answers
 * `Declined`, while both the info button and the end of the offer answer 0, so a caller cannot
 * tell those two apart by the output.
 */
using Engine.Content;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Purchases;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Shows an offer that the player has not asked for. Its purchase button asks once more.</summary>
public sealed class AsyncSpecialOfferPopup : AsyncUIPopup<AsyncSpecialOfferPopup.Input, int>
{
    public const int Declined = -1;

    [Serialized]
    internal SpecialOfferPresenter _presenter = null!;

    [Serialized]
    internal SmartButton _backButton = null!;

    protected override void OnConfigure(Input input)
    {
        Popup.FirstSelected = _backButton.Button;
        Subscriptions.Add(_presenter.Bind(input.StoreInventoryInstance));
        Subscriptions.Add(_backButton.OnClickAsObservable().Subscribe(_ => Close(Declined)));
        Subscriptions.Add(_presenter.MoreInfoButton.OnClickAsObservable().Subscribe(_ => Close(0)));
        Subscriptions.Add(
            input.StoreInventoryInstance.Enabled.Subscribe(isOpen =>
            {
                // `Finish` is used because `Close` is ignored unless the popup is fully visible.
                // An answer already given stands: if back was pressed just before the offer ended,
                // the output is still `Declined`.
                if (!isOpen)
                {
                    Application.Ui.Focus.PausePresses();
                    Finish(0);
                }
            })
        );
    }

    public readonly record struct Input(StoreInventoryInstance StoreInventoryInstance) : IHaveAnalyticsId
    {
        public string StoreName => StoreInventoryInstance.StoreName;
        public string ItemName => StoreInventoryInstance.ItemName;
        public string Id => $"{StoreName}_{ItemName}";
    }
}
