/*
 * Gives one way to read an icon, null if there is none.
 */
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI;

public interface IHaveIconSprite
{
    Sprite? IconSprite { get; }
}
