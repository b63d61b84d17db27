/*
 * Keeps the wrappers in a list held by the current application, one list for each pair of type
 * arguments, so that rooms asking for the same object share one count.
 */
using Engine;
using Engine.Scenes;

namespace Legacy.Rooms;

/// <summary>Has one wrapper for each object, whichever room asks.</summary>
public static class SharedObjectManager<T, Y>
    where T : SharedObject<Y>
    where Y : Component
{
    private static List<T> m_SharedObjects => Application.Current.Facility<Holder>().Objects;

    public static T GetObjectFor(Y inObject, Func<Y, T> inCreateDelegate)
    {
        var found = m_SharedObjects.Find(shared => shared.GetObject == inObject);
        if (found is null)
        {
            found = inCreateDelegate(inObject);
            m_SharedObjects.Add(found);
        }

        return found;
    }

    /// <summary>
    /// A later request for the same object makes a new wrapper whose count starts at zero.
    /// </summary>
    public static bool RemoveObject(T inT) => m_SharedObjects.Remove(inT);

    private sealed class Holder
    {
        public List<T> Objects { get; } = [];
    }
}
