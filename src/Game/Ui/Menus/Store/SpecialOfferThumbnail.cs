using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Purchases;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Shows the offers that are open one after the other, while there are any.</summary>
public sealed class SpecialOfferThumbnail : Component
{
    private const float ThumbnailDelay = 15;

    [Serialized]
    internal StoreInventoryInstanceButtonPresenter _offerPresenter = null!;

    /// <summary>Hidden while there is no offer.</summary>
    [Serialized]
    internal SceneObject _parent = null!;

    /// <summary>The page that has all offers, beside which it would show one of them twice.</summary>
    [Serialized]
    internal UiView? _allOffers;

    [Inject]
    private SpecialOfferFacade _specialOfferFacade = null!;

    private StoreInventoryInstance? _current;
    private float _next;

    protected override void Update()
    {
        if (Clock.Time >= _next || _current is { Enabled.Value: false })
        {
            _next = Clock.Time + ThumbnailDelay;
            ShowNext([.. _specialOfferFacade.GetSpecialOffers()]);
        }

        _parent.IsActive = _current is not null && _allOffers is not ({ IsVisible: true } or { IsShowing: true });
    }

    private void ShowNext(StoreInventoryInstance[] offers)
    {
        _current = offers.Length > 0 ? offers[(Array.IndexOf(offers, _current) + 1) % offers.Length] : null;
        _offerPresenter.Bind(_current);
    }
}
