/*
 * Supplies an authored place as the Location metadata of events, in the form of its enum number,
 * so that constraints can compare it as an integer.
 */
using Engine.Content;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Heist;

public enum MetaDataLocation
{
    Bank = 0,
    Washroom = 1,
    Lobby = 2,
    Vault = 3,
    OutsideVault = 4,
    TutorialEnterVault = 5,
    TutorialBehindCiv = 6,
}

/// <summary>Names the place that an area's events come from.</summary>
public sealed class LocationMetadataProvider : Component, IProvideMetaData
{
    [Serialized]
    internal MetaDataLocation _location;

    /// <summary>
    /// The field is read at each event, not when the function is registered.
    /// </summary>
    public void GetMetaDataFuncs(Dictionary<MetaDataType, Func<int>> funcs) =>
        funcs.Add(MetaDataType.Location, () => (int)_location);
}
