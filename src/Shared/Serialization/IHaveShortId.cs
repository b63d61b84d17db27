namespace RadazUvodarIderezi.Shared.Serialization;

public interface IHaveShortId
{
    ShortId ShortId { get; }
}
