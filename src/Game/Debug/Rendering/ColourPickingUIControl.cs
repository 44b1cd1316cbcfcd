namespace Nimbara.Util.CreatureViewer;

/// <summary>Previews the chosen colour on its target until it is kept.</summary>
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
