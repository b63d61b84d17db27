using Engine.Ui;
using RadazUvodarIderezi.Scripts.Content;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>Marks a template as one of the screens that the main menus put up.</summary>
public sealed class UIViewHasShortId : HasShortId<UiView>;
