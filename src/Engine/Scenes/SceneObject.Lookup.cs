namespace Engine.Scenes;

// Every lookup takes a class or an interface and answers in hierarchy order: an object's components as they were
// added, then each child with all below it. The object that is asked counts even while it is inactive.
public sealed partial class SceneObject
{
    public T? Get<T>()
        where T : class
    {
        foreach (var component in _components)
        {
            if (component is T match && !component.IsDestroyed)
            {
                return match;
            }
        }

        return null;
    }

    /// <summary>As <see cref="Get{T}"/>, for a component whose absence is a fault of the content.</summary>
    public T Require<T>()
        where T : class =>
        Get<T>() ?? throw new InvalidOperationException($"'{Path}' should have a {typeof(T).Name} and has none.");

    public List<T> GetAll<T>()
        where T : class => Collect(new List<T>());

    public T? GetInChildren<T>(bool includeInactive = false)
        where T : class
    {
        if (Get<T>() is { } own)
        {
            return own;
        }

        foreach (var child in Children)
        {
            if ((includeInactive || child.IsActive) && child.GetInChildren<T>(includeInactive) is { } found)
            {
                return found;
            }
        }

        return null;
    }

    public List<T> GetAllInChildren<T>(bool includeInactive = false)
        where T : class => CollectInChildren(new List<T>(), includeInactive);

    /// <summary>The nearest, on this object or above it.</summary>
    public T? GetInParents<T>()
        where T : class => Get<T>() ?? Parent?.GetInParents<T>();

    /// <summary>Those of this object and all above it, the nearest first.</summary>
    public List<T> GetAllInParents<T>()
        where T : class
    {
        var found = new List<T>();
        for (var current = this; current is not null; current = current.Parent)
        {
            current.Collect(found);
        }

        return found;
    }

    /// <summary>Adds this object's matches to a list of the caller's.</summary>
    public List<T> Collect<T>(List<T> found)
        where T : class
    {
        foreach (var component in _components)
        {
            if (component is T match && !component.IsDestroyed)
            {
                found.Add(match);
            }
        }

        return found;
    }

    /// <summary>Adds the matches of this object and those below it to a list of the caller's.</summary>
    public List<T> CollectInChildren<T>(List<T> found, bool includeInactive = false)
        where T : class
    {
        Collect(found);
        foreach (var child in Children)
        {
            if (includeInactive || child.IsActive)
            {
                child.CollectInChildren(found, includeInactive);
            }
        }

        return found;
    }

    /// <summary>The first object of that name below this one, depth first, active or not.</summary>
    public SceneObject? Find(string name)
    {
        foreach (var child in Children)
        {
            if ((child.Name == name ? child : child.Find(name)) is { } found)
            {
                return found;
            }
        }

        return null;
    }

    /// <summary>This object and all below it, as they are now.</summary>
    public List<SceneObject> SelfAndDescendants() =>
        GetAllInChildren<Transform>(includeInactive: true).ConvertAll(static transform => transform.SceneObject);
}
