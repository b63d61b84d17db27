using Engine.Scenes;

namespace Legacy;

/// <summary>Does one thing whenever the scene asks for it.</summary>
public abstract class OneShotComponent : Component
{
    public abstract void DoOneShot();
}
