namespace Legacy.Springs;

/// <summary>A value that follows another whenever its owner advances it.</summary>
public interface ISpring
{
    void Update(float inDeltaTime);

    void Reset();
}
