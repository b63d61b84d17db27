using System.Reactive.Disposables;
using Engine.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;

namespace RadazUvodarIderezi.Scripts.Authentication;

/// <summary>Shows two models side by side, and closes with the one whose button is pressed.</summary>
public abstract class ComparisonChoicePopup<TModel, TPresenter>
    : AsyncPresenterPopup<ComparisonChoicePopup<TModel, TPresenter>.Input, TModel>,
        IPresenter<ComparisonChoicePopup<TModel, TPresenter>.Input>
    where TPresenter : class, IPresenter<TModel>
{
    [Serialized]
    internal TPresenter _leftPresenter = null!;

    [Serialized]
    internal TPresenter _rightPresenter = null!;

    [Serialized]
    internal SmartButton _leftButton = null!;

    [Serialized]
    internal SmartButton _rightButton = null!;

    public CompositeDisposable? BindingDisposable { get; set; }

    public IEnumerable<IDisposable> BindInternal(Input model)
    {
        yield return _leftPresenter.Bind(model.Left);
        yield return _rightPresenter.Bind(model.Right);
        yield return _leftButton.OnClickAsObservable().Subscribe(_ => Close(model.Left));
        yield return _rightButton.OnClickAsObservable().Subscribe(_ => Close(model.Right));
    }

    public readonly record struct Input(TModel Left, TModel Right) : IHaveAnalyticsId
    {
        public string Id => nameof(Input);
    }
}

/// <summary>Asks which account to keep: the one signed in, on the left, or the one that an identity already has.</summary>
public sealed class AccountChoicePopup : ComparisonChoicePopup<AccountModel, AccountPresenter>;
