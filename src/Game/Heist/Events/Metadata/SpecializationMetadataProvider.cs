using Engine.Content;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Gives an object's events the number that the level knows it by.</summary>
public sealed class SpecializationMetadataProvider : Component, IProvideMetaData
{
    [Serialized]
    internal int _specialization;

    public void GetMetaDataFuncs(Dictionary<MetaDataType, Func<int>> funcs) =>
        funcs.Add(MetaDataType.Specialization, () => _specialization);
}
