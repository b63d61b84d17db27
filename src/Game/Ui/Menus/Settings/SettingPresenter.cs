using System.Reactive.Disposables;
using Engine.Content;
using Engine.Injection;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.PlayerSettings;

/// <summary>The row of one setting: its name, its explanation if it has the text "NAME_NOTE", and a control.</summary>
public abstract class SettingPresenter<TSetting, TValue> : CastingPolymorphicPresenter<TSetting>, IPresenter<TSetting>
    where TSetting : Setting<TValue>
{
    [Serialized]
    internal LocaliseText? _name;

    [Serialized]
    internal LocaliseText? _note;

    CompositeDisposable? IPresenter<TSetting>.BindingDisposable { get; set; }

    protected TSetting Model { get; private set; } = null!;

    [Inject]
    protected LocalisationFacade Localisation { get; private set; } = null!;

    IEnumerable<IDisposable> IPresenter<TSetting>.BindInternal(TSetting model)
    {
        Model = model;
        LocalisationKey note = $"{model.NameKey.Value}_NOTE";
        _name?.SetLocalisationKey(model.NameKey);
        _note?.SetLocalisationKey(note);
        _note?.SceneObject.IsActive = Localisation.HasText(note);
        return [.. OnBindInternal(model), model.Value.Subscribe(Show)];
    }

    protected sealed override IPresenter<TSetting> GetSubPresenter() => this;

    /// <summary>Sets the controls up and lets them change the setting; comes before the first value is shown.</summary>
    protected abstract IEnumerable<IDisposable> OnBindInternal(TSetting setting);

    protected abstract void Show(TValue value);
}
