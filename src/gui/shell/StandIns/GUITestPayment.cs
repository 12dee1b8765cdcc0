/*
 * Exposes the icon, question and two answers of the payment dialog, which TestPaymentController
 * fills and connects.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.GUI;

public class GUITestPayment : GUIScreen
{
    public DataModel<TestPaymentFields> Fields = new();
}

public class TestPaymentFields : DataRow
{
    public DataField Icon = null!;
    public DataField Question = null!;
    public EventField OnYes = null!;
    public EventField OnNo = null!;
}
