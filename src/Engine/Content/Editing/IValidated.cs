namespace Engine.Content;

/// <summary>A component or data asset with work to do when content is authored, and never in the running game.</summary>
public interface IValidated
{
    /// <summary>Completes or checks the serialised fields, after auto-get; what it throws fails the bake. May run twice.</summary>
    void OnValidate();
}
