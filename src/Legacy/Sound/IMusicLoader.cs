namespace Legacy.Sound;

/// <summary>Brings a <see cref="MusicManager"/> its pieces. It is a component of the same object.</summary>
public interface IMusicLoader
{
    bool IsAllLoaded { get; }
}
