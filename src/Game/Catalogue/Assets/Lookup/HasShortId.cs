using Engine.Scenes;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>Makes the name of its object the short id of a <typeparamref name="T"/>.</summary>
public abstract class HasShortId<T> : Component, IHaveShortId, IAmTypeProxy
{
    public ShortId ShortId => SceneObject.Name;

    public Type Type => typeof(T);
}
