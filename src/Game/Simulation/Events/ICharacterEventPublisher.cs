namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Hands what a character does to whoever counts it. Only the authority's events are passed on.</summary>
public interface ICharacterEventPublisher
{
    void PublishEvent<TEvent>(TEvent characterEvent);
}
