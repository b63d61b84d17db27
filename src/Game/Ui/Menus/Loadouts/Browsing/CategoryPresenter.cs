using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Lobby;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>The button of one category of a kind of items: it puts the first of them in view.</summary>
public abstract class CategoryPresenter<TCategory, TCatalogue, TInventoryConfig> : ComponentPresenter<TCategory>
    where TCategory : struct, Enum
    where TCatalogue : CategorisedCatalogue<TCategory, TInventoryConfig>
    where TInventoryConfig : InventoryConfig, IHaveCategory<TCategory>
{
    [AutoGet(AutoGetStrategy.Children)]
    internal LocaliseText? _label;

    /// <summary>Lit while the item in view is of this category.</summary>
    [AutoGet]
    internal TabButton _tab = null!;

    [Inject]
    protected GlobalModel GlobalModel { get; private set; } = null!;

    [Inject]
    protected TCatalogue Catalogue { get; private set; } = null!;

    [Inject]
    private NotificationPipsFacade _notificationPipsFacade = null!;

    public IObservable<System.Reactive.Unit> OnClickAsObservable() => _tab.OnClickAsObservable();

    public override IEnumerable<IDisposable> BindInternal(TCategory model)
    {
        yield return GlobalModel.LoadoutPresetsModel.ViewedInventoryInstance.Subscribe(viewed =>
            SetHighlight(model, viewed)
        );
        yield return OnClickAsObservable()
            .Subscribe(_ =>
            {
                SetGlobalBool(model);
                SetViewedInventoryInstance(model);
            });
        _label.OrNull()?.SetLocalisationKey($"{model}");
        yield return GetComponentsBinder<NotificationPip>.BindComponents(
            SceneObject,
            _notificationPipsFacade.GetNotificationPip(GetNotificationPipPath(model))
        );
    }

    protected virtual void SetGlobalBool(TCategory category) { }

    /// <summary>An item of another kind changes nothing.</summary>
    protected virtual void SetHighlight(TCategory category, InventoryInstance? viewed)
    {
        if (viewed?.Config is IHaveCategory<TCategory> config)
        {
            _tab.SetHighlightState(EqualityComparer<TCategory>.Default.Equals(config.Category, category));
        }
    }

    protected virtual void SetViewedInventoryInstance(TCategory category)
    {
        if (Catalogue.TryGetFirstInstance(category, out var first))
        {
            GlobalModel.LoadoutPresetsModel.ViewedInventoryInstance.Value = first;
        }
    }

    protected virtual string GetNotificationPipPath(TCategory category) =>
        InventoryNotificationPipPaths.GetNotificationPipPath<TInventoryConfig>(category);
}
