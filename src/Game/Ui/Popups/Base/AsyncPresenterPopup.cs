namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>A dialog whose input is shown by the presenters on and below it, itself included if it is one.</summary>
public class AsyncPresenterPopup<TModel, TOutput> : AsyncUIPopup<TModel, TOutput>
{
    protected override void OnConfigure(TModel input) =>
        Subscriptions.Add(GetComponentsBinder<TModel>.BindComponents(SceneObject, input));
}
