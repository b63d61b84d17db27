using Engine.Content;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Shows the text whose key is a prefix followed by the model in capitals.</summary>
public class LocalisationSuffixPresenter<TModel> : ComponentPresenter<TModel>
{
    [AutoGet]
    internal LocaliseText _localiseText = null!;

    [Serialized]
    internal string _prefix = "";

    public override IEnumerable<IDisposable> BindInternal(TModel model)
    {
        _localiseText.SetLocalisationKey(_prefix + model?.ToString()?.ToUpperInvariant());
        return [];
    }
}
