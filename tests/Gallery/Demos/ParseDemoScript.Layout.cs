/*
 * Builds the page for trying the backend's account calls and switches its panels. Build makes a
 * panel of fields for each login method and three more for the groups Data, Cloud and Merge. Each
 * of two choices passes its index on, and only the panel with that index is shown. `LoginMethod`,
 * `Logins` and `logins` must therefore keep the same order.
 */
using Trovanites.Game;

namespace Trovanites.Gallery;

partial class ParseDemoScript
{
    const float FieldHeight = 78;

    internal Text message = null!, objectId = null!;
    internal InputField userId = null!, data = null!, firstId = null!, secondId = null!;
    Kit.Choice debug = null!;
    internal (GameObject Panel, InputField[] Fields)[] logins = [];
    GameObject[] functions = [];

    public void OnLoginMethodChanged(int index)
    {
        // The options come from Enum.GetNames, which sorts by value, so the index is the method as
        // long as the values run from 0 without gaps.
        m_loginMethod = (LoginMethod)index;
        RefreshPanels();
    }

    public void OnFunctionListChanged(int index)
    {
        for (int i = 0; i < functions.Length; i++) functions[i].SetActive(i == index);
    }

    void RefreshPanels()
    {
        for (int i = 0; i < logins.Length; i++) logins[i].Panel.SetActive(i == (int)m_loginMethod);
        objectId.Value = "Object id: " + Agent.UserId;
        // Overwrites what was typed: a normal login empties the field, the others show the id
        // linked for their account type.
        userId.Text = m_loginMethod == LoginMethod.Normal ? "" : Agent.getLinkedID(Current.Type);
    }

    public static ParseDemoScript Build() => Templates.Build(static () =>
    {
        // Comes first so that there is an agent when `Logins` takes its methods below.
        ParseAgent.createInstanceIfNeed();
        var page = Kit.Page("Backend");
        var demo = page.GameObject.Add<ParseDemoScript>();
        demo.objectId = Kit.Label(page, "", new(0, 900), 30);
        demo.userId = Kit.Field(page, "User id", new(0, 840), 1000);
        Kit.Choose(page, new(0, 750), 1000, Enum.GetNames<LoginMethod>()).OnChanged += demo.OnLoginMethodChanged;
        demo.logins = [.. demo.Logins.Select((login, method) => AddFields(page, ((LoginMethod)method).ToString(), 660, login.Fields))];
        // This login has two fields, so the choice goes into the third row, at 660 - 156 = 504.
        demo.debug = Kit.Choose(demo.logins[(int)LoginMethod.XiaoMi].Panel.Transform, new(0, 660 - 2 * FieldHeight), 1000, "Release", "Debug");
        Kit.Buttons(page, 180,
            ("Sign up", demo.OnSignUpClicked), ("Log in", demo.OnLoginClicked), ("Log out", demo.OnLogoutClicked),
            ("Link", demo.OnLinkedClicked), ("Unlink", demo.OnUnlinkedClicked), ("Update login", demo.OnUpdateAuthDataClicked),
            ("Is linked?", demo.OnIsLinkedClicked), ("Is free?", demo.OnCheckAccountAvailableClicked), ("Linked id", demo.OnGetUserIdClicked),
            ("Extend", demo.OnExtendSessionClicked), ("Config", demo.OnSyncConfigClicked), ("Quit", OnQuitClicked));
        Kit.Choose(page, new(0, -110), 1000, "Data", "Cloud", "Merge").OnChanged += demo.OnFunctionListChanged;
        (var dataPanel, var dataFields) = AddFields(page, "Data", -200, "Data");
        var cloudPanel = GameObject.Rect("Cloud", page);
        (var mergePanel, var ids) = AddFields(page, "Merge", -200, "User id 1", "User id 2");
        demo.functions = [dataPanel, cloudPanel, mergePanel];
        (demo.data, demo.firstId, demo.secondId) = (dataFields[0], ids[0], ids[1]);
        Kit.Buttons(dataPanel.Transform, -370, ("Fetch data", demo.OnFetchDataClicked), ("Save data", demo.OnSaveDataClicked));
        Kit.Buttons(cloudPanel.Transform, -370, ("Server's date", demo.OnGetServerDateClicked), ("Random user id", demo.OnGetRandomUserIdClicked));
        Kit.Buttons(mergePanel.Transform, -370, ("Linkage", demo.OnCheckLinkageClicked), ("Check merge", demo.OnCheckMergeClicked), ("Merge", demo.OnMergeClicked));
        // The three panels share one area of the page, so all but the first must be hidden from
        // the start.
        demo.OnFunctionListChanged(0);
        demo.message = Kit.Message(page, -430);
        return demo;
    });

    /// <summary>
    /// Fields go downwards in the order of their names. Six of them from 660 end at 660 - 5 * 78 =
    /// 270, still above the buttons at 180.
    /// </summary>
    static (GameObject Panel, InputField[] Fields) AddFields(Transform page, string name, float y, params string[] names)
    {
        var panel = GameObject.Rect(name, page);
        return (panel, [.. names.Select((field, i) => Kit.Field(panel.Transform, field, new(0, y - i * FieldHeight), 1000))]);
    }
}
