namespace RadazUvodarIderezi.Shared.Systems;

/// <summary>A record of settings that the backend holds as JSON under the plain name of the record's type.</summary>
public interface IRequireData
{
    [JsonIgnore]
    DataSource Source { get; }
}
