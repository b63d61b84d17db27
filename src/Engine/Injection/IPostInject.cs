namespace Engine.Injection;

/// <summary>A component with work to do once every component of its instance has been injected.</summary>
public interface IPostInject
{
    void PostInject();
}
