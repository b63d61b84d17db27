using Engine.Ui;

namespace Game.Tests.PlayerSettings;

internal static class SettingsHands
{
    public const string Switch = "the switch";
    public const string Least = "the left end";
    public const string Most = "the right end";

    /// <summary>In the row that has this name among the texts, clicks a label or one of the three places.</summary>
    public static void Change(this TestCanvas screen, IEnumerable<Text> texts, string name, string clicked)
    {
        var row = texts.Single(text => text.Value == name && text.IsActiveAndEnabled).SceneObject.Parent!.Parent!;
        var control = row.GetInChildren<Selectable>()!.RectTransform.ScreenRect;
        screen.Click(
            clicked switch
            {
                Switch => control.Center,
                Least => control.Center with { X = control.X + 1 },
                Most => control.Center with { X = control.Max.X - 1 },
                _ => screen.CenterOf(row.GetAllInChildren<Text>().Single(text => text.Value == clicked)),
            }
        );
    }
}
