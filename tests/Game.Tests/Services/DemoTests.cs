/*
 * Builds the gallery's demo screens, calls their button handlers directly and compares the text
 * they show. The local function After, written anew for each screen, presses a button, lets the
 * game run long enough for an answer and reads the message. Steps in a test build on each other,
 * since logins, purchases and chosen list entries stay in force, so their order can't be changed
 * freely. The first test differs: it only runs spare parts and looks in a battle and fails if
 * something throws.
 */
using Trovanites.Gallery;

namespace Trovanites.Game.Tests;

/// The gallery's screens that call the store and the accounts by hand.
public sealed class DemoTests : IDisposable
{
    const string Bought = "Please Confirm Purchase to make sure this IAP won't be called again.";

    readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void What_is_kept_for_later_works()
    {
        // A second game beside the field's one; the using declaration ends it before Dispose ends
        // the other.
        using var battle = TestGame.Started(30);
        SpareParts.Build();
        battle.Run(3);
        Assert.All(SpareParts.All, part => part.Try());
        SpareLooks.Build(Canvas.Create("Looks", 0).Transform);
        battle.Run(4);
    }

    [Fact]
    public void Each_button_calls_the_store()
    {
        var products = CurrentGame.Content.Shop.Products;
        // The screen picks a product by its place in the list, so ids are turned into places here
        // and the test doesn't depend on the catalogue's order.
        int PlaceOf(string id) => products.IndexOf(CurrentGame.Content.Shop.Find(id)!);
        var demo = IAPDemoScript.Build();
        string After(Action button, double seconds = 0.1)
        {
            button();
            game.Run(seconds);
            return demo.m_uiTextMsg.Value;
        }
        // A purchase waits for the store's dialog, so the message is read only after that has been
        // answered. The chosen product stays selected for later steps.
        string Buy(int product, string answer)
        {
            demo.m_uiDropDownList.Index = product;
            After(demo.OnBuyItemClicked);
            game.AnswerStore(answer);
            return demo.m_uiTextMsg.Value;
        }
        Assert.Equal("Set User Id: ", After(static () => { }));
        Assert.Equal("Query Result: INITIALIZATION_INCOMPLETE , Message: Initialization isn't complete. Please retry/wait a while", After(demo.OnQueryInventoryClicked));
        // Setting up takes longer than After's usual 0.1 seconds; the query before it had to fail
        // for want of it.
        Assert.Equal("IAP Status: SUCCESS", After(demo.OnInitClicked, 1.1));
        Assert.Equal("IAP Status: INIT_DONE_PREV , Message: Init Done Before!", After(demo.OnInitClicked));
        Assert.Equal("Wrong Selection is Clicked", After(demo.OnBuyItemClicked));
        Assert.Equal($"Query Result: SUCCESS, total Product: {products.Length}, total Own Products: 0, "
            + "Please consider to either consume the items or pass in things to player", After(demo.OnQueryInventoryClicked));
        Assert.Equal("Query Result: PRODUCTS_ALREDY_LOADED , Message: Shop already loaded", After(demo.OnQueryInventoryClicked));

        int normal = PlaceOf("trovanites.subscription1.normal");
        // The reminder to confirm is shown even for a cancelled purchase, so Bought is expected
        // here too.
        Assert.Equal($"onPurchaseItemReturn For Id: trovanites.gems1 Result: PLAYER_CANCEL, {Bought} , Message: PLAYER_CANCEL", Buy(PlaceOf("trovanites.gems1"), "STORE_CANCEL"));
        // The list still points at the gems from the cancelled purchase, and they are no
        // subscription.
        Assert.Equal("onCheckSubscriptionReturn Result: INVALID_TYPE\n", After(demo.OnCheckSubscriptionClicked));
        Assert.Equal($"onPurchaseItemReturn For Id: trovanites.subscription1.normal Result: SUCCESS, {Bought}", Buy(normal, "STORE_BUY"));
        Assert.Contains("IsInFreeTrial:True", After(demo.OnGetSubscriptionClicked));
        Assert.Equal($"onPurchaseItemReturn For Id: trovanites.subscription1.prereg Result: SUCCESS, {Bought}", Buy(PlaceOf("trovanites.subscription1.prereg"), "STORE_BUY"));
        // Buy left the list on "prereg". Going back to "normal" shows that buying the second
        // subscription ended the first, which is also why restoring finds just one product.
        demo.m_uiDropDownList.Index = normal;
        Assert.Equal("onCheckSubscriptionReturn Result: EXPIRED\n", After(demo.OnCheckSubscriptionClicked));
        Assert.Equal("RestorePurchasesReturn Result: SUCCESS, total Product: 1\nContent: trovanites.subscription1.prereg,\n"
            + "all the Products Must be Confirmed after you unlock the content", After(demo.OnRestoreClicked));
    }

    [Fact]
    public void Each_service_behaves_as_it_is_told()
    {
        var demo = ServicesDemo.Build();
        string After(Action button, double seconds = 0.5)
        {
            button();
            game.Run(seconds);
            return demo.Message.Value;
        }
        Assert.StartsWith("Player ", After(() => demo.Connect(ParseAccountType.FACEBOOK)));
        Assert.Equal("SUCCESS", After(demo.Save));
        Assert.StartsWith("SUCCESS: Saved at ", After(demo.Load));
        Assert.Equal("SUCCESS", After(demo.Watch, 5.2));
        // The enum's number serves as the place in the list, so each list must offer the moods in
        // the enum's order.
        foreach (var (_, mood) in demo.Layers) mood.Index = (int)ServiceMood.Refuses;
        Assert.StartsWith("FAIL", After(demo.Load));
        Assert.Equal("NO_ADS", After(demo.Watch, 10.2));
        Assert.Equal("FAIL [USER.1.-3.-1]", After(() => demo.Connect(ParseAccountType.SIGNIN_WITH_APPLE)));
        foreach (var (_, mood) in demo.Layers) mood.Index = (int)ServiceMood.IsSilent;
        // After 29 seconds the screen still waits; two more take it past the time limit. A shorter
        // limit would break this line, a longer one the next.
        Assert.Equal("...", After(() => demo.Connect(ParseAccountType.GOOGLE), 29));
        Assert.Equal("Timeout [USER.1.-3.-1]", After(static () => { }, 2));
    }

    [Fact]
    public void Each_button_asks_the_system()
    {
        var demo = VortilDemoScript.Build();
        // One step lets the dialog appear before its button is looked up by name. With an empty
        // name nothing is tapped.
        string After(Action button, string tapped = "")
        {
            button();
            game.Step();
            if (tapped != "") game.Tap(Scenes.Find(tapped)!);
            return demo.Message.Value;
        }
        Assert.Equal("Closed", After(demo.OnDialogClicked, "Good"));
        Assert.Equal("False", After(demo.OnOptDialogClicked, "No"));
        // The button is found by its translated label, so the test holds in whichever language is
        // set.
        After(demo.OnShareClicked, Language.Get("UI_COPY", "game"));
        Assert.Equal(("Trovanites, a game of masks", true), (game.Host.Clipboard, Scenes.Find("Alert") != null));
        After(demo.OnNotificationClicked);
        Assert.Equal("icons/mask_push_notification_icon_01", Assert.Single(game.Host.Reminders.Values).Icon);
        game.Run(5);
        // Asking uses the answer up: the first question after the reminder was due says True, the
        // next one False.
        Assert.Equal("True", After(demo.OnHasFiredClicked));
        Assert.Equal("False", After(demo.OnHasFiredClicked));
    }

    [Fact]
    public void Each_button_calls_the_backend()
    {
        var demo = ParseDemoScript.Build();
        string After(Action button)
        {
            button();
            game.Run(0.2);
            return demo.message.Value;
        }
        // The shared ending of a successful answer: error code -1 and an empty message.
        const string Done = "SUCCESS, Parse Err Code: -1, message: ";
        var login = demo.logins[0].Fields;
        (login[0].Text, login[1].Text) = ("Badger", "acorn");
        Assert.Equal($"Sign Up Result: {Done}\nGet Data Directly: ", After(demo.OnSignUpClicked));
        demo.data.Text = "a stone";
        Assert.Equal("Save Data Result: " + Done, After(demo.OnSaveDataClicked));
        Assert.Equal("Not Supported!", After(demo.OnLinkedClicked));
        Assert.Equal($"Logout Result: {Done}\nPlease Login Before Fetch Data", After(demo.OnLogoutClicked));
        // A wrong password for an existing user must fail, so that the later login proves the
        // password was checked.
        login[1].Text = "oak";
        Assert.StartsWith("Login Result: PF_ERRORCODE, Parse Err Code: ObjectNotFound", After(demo.OnLoginClicked));
        login[1].Text = "acorn";
        // "a stone" was saved before the logout, so reading it now shows that the data came back
        // with the user.
        Assert.Equal($"Login Result: {Done}\nGet Data Directly: a stone", After(demo.OnLoginClicked));
        // The date changes from day to day, so just the first digits of the year are compared.
        Assert.Contains(", date: 20", After(demo.OnGetServerDateClicked));
        Assert.Equal("Config Sync Result: True", After(demo.OnSyncConfigClicked));
        demo.OnLoginMethodChanged(1);
        Assert.Equal("Check if Account is Linked With Anonymous : False", After(demo.OnIsLinkedClicked));
        Assert.StartsWith("On Merge Result: MISSING_CREDENTIAL, Parse Err Code: MissingObjectId", After(demo.OnMergeClicked));
    }
}
