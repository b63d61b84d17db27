namespace Engine.Content;

/// <summary>For a class whose working form differs from its stored fields. Copying counts as saving and loading.</summary>
public interface ISerializationHooks
{
    /// <summary>Brings the serialised fields up to date. It may be called more than once for one save.</summary>
    void OnBeforeSave() { }

    /// <summary>
    /// Runs when all fields of the whole graph are filled, before anything wakes, inner values before their owners.
    /// There may be no current application.
    /// </summary>
    void OnAfterLoad();
}
