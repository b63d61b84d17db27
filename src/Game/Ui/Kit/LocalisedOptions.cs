using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Localisation;

namespace RadazUvodarIderezi.Scripts.UI.Kit;

/// <summary>Keeps the options of the drop-down or stepper beside it in the current language.</summary>
public sealed class LocalisedOptions : Component, IPostInject
{
    [Serialized]
    internal LocalisationKey[] _keys = [];

    [Inject]
    private LocalisationFacade _localisation = null!;

    public void PostInject() => _localisation.CurrentLanguage.Subscribe(_ => Write()).AddTo(this);

    private void Write() =>
        SceneObject.Require<Choice>().Options = Array.ConvertAll(_keys, key => _localisation.Localise(key.Localise()));
}
