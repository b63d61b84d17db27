namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Marks a popup by what configures it and what it closes with.</summary>
public interface IAsyncUIPopup<TInput, TOutput>;
