namespace RadazUvodarIderezi.Scripts.Heist;

public interface IProvideMetaData
{
    /// <summary>Adds a function for each type that it knows. They are called whenever an event is built.</summary>
    void GetMetaDataFuncs(Dictionary<MetaDataType, Func<int>> funcs);
}
