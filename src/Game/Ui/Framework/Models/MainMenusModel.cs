namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>The place for state that lasts as long as the menus do.</summary>
public sealed class MainMenusModel;
