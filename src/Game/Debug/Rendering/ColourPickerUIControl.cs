namespace Trelvane.Core.Rendering.Util;

/// <summary>The base of a colour picker: changes the colour of the row that was tapped.</summary>
public class ColourPickerUIControl : Component
{
    /// <summary>The picker in the loaded scenes.</summary>
    public static ColourPickerUIControl? Instance => Scenes.Get<ColourPickerUIControl>(includeInactive: true);

    public bool IsOpen => Owner.Active;

    protected BaseMaterialColourParam? SelectedParam { get; private set; }

    public virtual void SelectMaterialParam(BaseMaterialColourParam selectedParam) => SelectedParam = selectedParam;

    public virtual void OnOk() => Close();

    public void OnCancel()
    {
        SelectedParam?.ResetColourParam();
        Close();
    }

    public void ClearSelection() => SelectedParam = null;

    public void Open() => Owner.Active = true;

    public void Close()
    {
        ClearSelection();
        Owner.Active = false;
    }
}
