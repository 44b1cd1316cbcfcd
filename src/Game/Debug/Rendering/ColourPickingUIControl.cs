namespace Nimbara.Util.CreatureViewer;

/// <summary>Shows the chosen colour where it is to be, before it is kept.</summary>
public sealed class ColourPickingUIControl(ColourPicker pickerWidget) : ColourPickerUIControl
{
    public override void SelectMaterialParam(BaseMaterialColourParam selectedParam)
    {
        base.SelectMaterialParam(selectedParam);
        pickerWidget.Begin(selectedParam.ParamName, selectedParam.GetColour());
    }

    public override void OnOk()
    {
        SelectedParam?.SetColourParam(pickerWidget.Colour);
        base.OnOk();
    }

    protected override void OnUpdate()
    {
        if (pickerWidget.TakeChange())
            SelectedParam?.UpdateColourParam(pickerWidget.Colour);
    }
}
