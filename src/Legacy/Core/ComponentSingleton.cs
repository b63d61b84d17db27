/*
 * Registers the waking component itself, or null if it isn't a T.
 */
using Engine.Scenes;

namespace Legacy;

/// <inheritdoc/>
public abstract class ComponentSingleton<T> : ComponentSingletonBase<T>
    where T : Component
{
    protected override T? SetupInstance() => this as T;
}
