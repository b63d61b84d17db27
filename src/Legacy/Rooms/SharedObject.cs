using Engine;
using Engine.Scenes;

namespace Legacy.Rooms;

/// <summary>Something that several rooms list. It is on while any of them has a reference.</summary>
public abstract class SharedObject<T>(T inObject)
    where T : Component
{
    private int m_Counter;

    /// <summary>The rooms that list it.</summary>
    internal int Owners { get; set; }

    /// <summary>Whether any of them shows it.</summary>
    internal bool IsOn => m_Counter > 0;

    public T GetObject => inObject;

    public void AddRefCount()
    {
        if (m_Counter++ == 0)
        {
            Switch(true);
        }
    }

    public void RemRefCount()
    {
        m_Counter--;
        if (m_Counter < 0)
        {
            Application.Current.Log.Error("Invalid RefCounts!");
            m_Counter = 0;
        }

        if (m_Counter == 0)
        {
            Switch(false);
        }
    }

    protected abstract void Switch(bool isOn);
}
