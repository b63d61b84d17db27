namespace RadazUvodarIderezi.Shared.Systems;

/// <summary>For a backend that keeps its drop tables apart from its title data.</summary>
public interface IRequestPlayFabDropTableData
{
    Task<Dictionary<string, string>> RequestPlayFabDropTableData();
}
