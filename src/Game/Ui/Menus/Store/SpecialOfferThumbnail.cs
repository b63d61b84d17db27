using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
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

    [Inject]
    private SpecialOfferFacade _specialOfferFacade = null!;

    private StoreInventoryInstance? _current;
    private float _next;

    protected override void Update()
    {
        if (Clock.Time < _next && _current is not { Enabled.Value: false })
        {
            return;
        }

        _next = Clock.Time + ThumbnailDelay;
        StoreInventoryInstance[] offers = [.. _specialOfferFacade.GetSpecialOffers()];
        _current = offers.Length > 0 ? offers[(Array.IndexOf(offers, _current) + 1) % offers.Length] : null;
        _parent.IsActive = _current is not null;
        _offerPresenter.Bind(_current);
    }
}
