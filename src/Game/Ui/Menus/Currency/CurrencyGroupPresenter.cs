using System.Reactive.Disposables;
using System.Reactive.Linq;
using Engine.Content;
using Engine.Injection;
using Engine.Reactive;
using Engine.Scenes;
using Engine.Tweening;
using Engine.Ui;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Shared.Utils;
using Balance = RadazUvodarIderezi.Scripts.UI.AnimatedReactiveProperty<int>.ChangeEvent;
using CurrencyGroup = RadazUvodarIderezi.Shared.Utils.PlayFabStoreConfig.CurrencyGroup;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>An amount of one currency: a price, a reward, or a balance that counts to its new value.</summary>
public sealed class CurrencyGroupPresenter
    : Component,
        IPresenter<CurrencyGroup>,
        IPresenter<IReadOnlyReactiveProperty<CurrencyGroup>>,
        IPresenter<Balance>
{
    private const float CountingSeconds = 1;

    [Serialized]
    internal GenericDictionary<CurrencyCode, Sprite> _currencySprites = [];

    [Serialized]
    internal Image? _icon;

    [Serialized]
    internal GenericDictionary<CurrencyCode, Sprite> _currencyImageSprites = [];

    [Serialized]
    internal Image? _image;

    [Serialized]
    internal Text _text = null!;

    [Serialized]
    internal Font? _realMoneyFont;

    [Serialized]
    internal LocaliseText? _nameText;

    /// <summary>Writes "12 K" for 12,345.</summary>
    [Serialized]
    internal bool _shorten;

    /// <summary>Shows that something costs nothing.</summary>
    [Serialized]
    internal BoolActivateSceneObjectPresenter? _freePresenter;

    [Inject]
    private ILogger _logger = null!;

    [Inject]
    private LocalisationFacade _localisation = null!;

    private Font? _defaultCurrencyFont;

    /// <summary>What is shown, if it is a number of the game's and not a price as a shop has written it.</summary>
    private (decimal Amount, string Format)? _number;

    public CompositeDisposable? BindingDisposable { get; set; }

    public IEnumerable<IDisposable> BindInternal(CurrencyGroup model)
    {
        yield return BindFree(model.amount == 0);
        Show(model);
    }

    public IEnumerable<IDisposable> BindInternal(IReadOnlyReactiveProperty<CurrencyGroup> model)
    {
        yield return _freePresenter.OrNull()?.Bind(model.Select(group => group.amount == 0)) ?? Disposable.Empty;
        yield return model.Subscribe(ShowGuarded);
    }

    public IEnumerable<IDisposable> BindInternal(Balance model)
    {
        yield return BindFree(model.NewValue == 0);
        _defaultCurrencyFont = _text.Font;
        var (from, to) = ((double)model.OldValue, (double)model.NewValue);
        model.AddTween(
            0,
            Tween.Progress(share => SetText((long)(from + (to - from) * share), "N0"), CountingSeconds).SetTarget(this)
        );
    }

    protected override void Start() => _localisation.CurrentLanguage.Subscribe(_ => WriteNumber()).AddTo(this);

    public void SetText(CurrencyGroup group)
    {
        _nameText.OrNull()?.SetLocalisationKey(PlayFabStoreConfig.GetCurrencyCodeLocalisationKey(group.type));
        if (group.type != CurrencyCode.RM)
        {
            _text.Font = _defaultCurrencyFont ?? _text.Font;
            SetText(group.amount, "N0");
        }
        else if (!string.IsNullOrEmpty(group.localizedPriceString))
        {
            SetText(group.localizedPriceString);
        }
        else
        {
            _defaultCurrencyFont ??= _text.Font;
            _text.Font = _realMoneyFont ?? _text.Font;
            Show(group.amount / 100m, "N2");
        }
    }

    public void SetText(long amount, string format) => Show(amount, format);

    public void SetText(string text) => (_text.Value, _number) = (text, null);

    public void SetIcon(CurrencyCode code) => SetSprite(_icon, _currencySprites, code);

    public void SetImage(CurrencyCode code) => SetSprite(_image, _currencyImageSprites, code);

    private static void SetSprite(Image? image, GenericDictionary<CurrencyCode, Sprite> sprites, CurrencyCode code)
    {
        if (image.IsAlive() && sprites.TryGetValue(code, out var sprite))
        {
            image.Sprite = sprite;
            image.SceneObject.IsActive = sprite is not null;
        }
    }

    private void Show(decimal amount, string format)
    {
        _number = (amount, format);
        WriteNumber();
    }

    private void WriteNumber()
    {
        if (_number is var (amount, format))
        {
            _text.Value = _shorten
                ? CashValueConverter.FormatAutoSuffix((long)amount)
                : amount.ToString(format, _localisation.Culture);
        }
    }

    private IDisposable BindFree(bool isFree) => _freePresenter.OrNull()?.Bind(isFree) ?? Disposable.Empty;

    private void Show(CurrencyGroup group)
    {
        SetText(group);
        SetIcon(group.type);
        SetImage(group.type);
    }

    private void ShowGuarded(CurrencyGroup group)
    {
        try
        {
            Show(group);
        }
        catch (Exception exception)
        {
            _logger.LogDebug(
                "CurrencyGroupPresenter group change to for value {0}:{1} failed with Exception {2}",
                group.type,
                group.amount,
                exception.Message
            );
        }
    }
}
