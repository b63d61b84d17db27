/*
 * Joins a clickable button to a small reactive model of the item it sells and the price it shows.
 * Others write to the model, as FollowPrice does with CurrencyGroup, and listeners such as
 * ShortOfPrice react to it. The button itself only passes prices on to its currency presenter.
 */
using System.Reactive.Linq;
using Engine.Content;
using Engine.Injection;
using Engine.Reactive;
using Engine.Scenes;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Utils;
using CurrencyGroup = RadazUvodarIderezi.Shared.Utils.PlayFabStoreConfig.CurrencyGroup;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>A button that shows what its click costs.</summary>
public sealed class PurchaseButton : Component, IPostInject
{
    [AutoGet]
    internal AsyncButton _asyncButton = null!;

    [AutoGet]
    internal SmartButton _smartButton = null!;

    [Serialized]
    internal CurrencyGroupPresenter? _currencyPresenter;

    private readonly Model _model = new();

    public SmartButton Button => _smartButton;
    public AsyncButton AsyncButton => _asyncButton;
    public CurrencyGroupPresenter? CurrencyPresenter => _currencyPresenter;

    public Model GetModel() => _model;

    /// <summary>
    /// Invalid is the starting value and is held back here, so the currency presenter is first
    /// bound when a real price arrives.
    /// </summary>
    public void PostInject() =>
        _model
            .CurrencyGroup.Where(price => price != CurrencyGroup.Invalid)
            .Subscribe(UpdateCurrencyPresenter)
            .AddTo(SceneObject);

    public void UpdateCurrencyPresenter(CurrencyGroup price) => _currencyPresenter.OrNull()?.Bind(price);

    public sealed class Model
    {
        public ReactiveProperty<InventoryInstance?> Item { get; } = new();

        /// <summary>Invalid until it is known.</summary>
        public ReactiveProperty<CurrencyGroup> CurrencyGroup { get; } = new(PlayFabStoreConfig.CurrencyGroup.Invalid);
    }
}
