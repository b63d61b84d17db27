namespace Engine.Ui;

/// <summary>A component that sets its own rectangle or those of its children, first across and then down.</summary>
public interface ILayoutController
{
    void Arrange(Axis axis);
}
