/*
 * Sets just the component's Enabled flag when the base class's count leaves zero or returns to it.
 */
using Engine.Scenes;

namespace Legacy.Rooms;

/// <summary>Switched by itself.</summary>
public class SharedBehavior<T>(T inObject) : SharedObject<T>(inObject)
    where T : Component
{
    protected override void Switch(bool isOn) => GetObject.Enabled = isOn;
}
