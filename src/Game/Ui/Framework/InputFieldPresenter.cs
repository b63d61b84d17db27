using Engine.Content;
using Engine.Reactive;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Shows a property in a text field, and gives it the field's text when the player submits that.</summary>
public sealed class InputFieldPresenter : ComponentPresenter<ReactiveProperty<string>>
{
    [AutoGet]
    internal InputField _inputField = null!;

    public override IEnumerable<IDisposable> BindInternal(ReactiveProperty<string> model)
    {
        yield return model.Subscribe(_inputField.SetWithoutNotify);
        yield return _inputField.Submits.Subscribe(text => model.Value = text);
    }
}
