using Engine.Content;
using Engine.Scenes;

namespace Engine.Injection;

/// <summary>
/// Lists, on the root of a template, the components that injection has work for: in hierarchy order, inactive ones
/// too. The lists are made when content is authored; the running game only reads them.
/// </summary>
public sealed class SmartInjectionRoot : Component, IValidated
{
    [Serialized]
    internal Component?[] _injectables = [];

    [Serialized]
    internal Component?[] _postInjectables = [];

    public ReadOnlySpan<Component?> Injectables => _injectables;
    public ReadOnlySpan<Component?> PostInjectables => _postInjectables;

    public void OnValidate()
    {
        var components = SceneObject.GetAllInChildren<Component>(includeInactive: true);
        _injectables = [.. components.Where(NeedsInjection)];
        _postInjectables = [.. components.Where(component => component is IPostInject)];
    }

    internal static bool HasWorkFor(Component component) => component is IPostInject || NeedsInjection(component);

    private static bool NeedsInjection(Component component) => !InjectionPlan.Of(component.GetType()).IsEmpty;
}
